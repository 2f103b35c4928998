// A short trail of dots that runs around a rectangle, in order to point at what is in it. Trails of the same group run
// at the same place.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class TrailHighlighting : public Component {
public:
    Ref<SceneObject> Element; // the first dot, which the others are copied from
    int nMaxElement = 5;
    int nEleSizeX = 10, nEleSizeY = 10;
    float fSqureSizeX = 100, fSqureSizeY = 100; // size of the rectangle, which is centred on the object
    float fSpeed = 5;                           // units a second
    float fSecPerFrm = 0.03f;                   // the shortest time between two moves
    int nGroup = -1;                            // -1: no group

    void ChangeColor(const Color& color);

protected:
    void Enabled() override;
    void Disabled() override;
    void Step() override;

private:
    void Init();
    struct Dot {
        Ref<SceneObject> Shown;
        enum { Top, Right, Bottom, Left, Sides };
        int Side = Top;
    };
    void Move(Dot& dot, float way) const;

    List<Dot> dots;
    float fElapsedSec = 0;
    static inline std::vector<TrailHighlighting*> shownTrails;
};
