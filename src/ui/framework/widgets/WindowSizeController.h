// Keeps something that is made for a 16:9 screen in proportion on others.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class RectTransform;

class WindowSizeController : public Component {
public:
    Ref<RectTransform> _MainRectTr; // what stands for the screen; its user says it

    void SetSize(const Vector3& vec); // the place it has on a 16:9 screen

protected:
    void Started() override;
    void Step() override;

private:
    void SizeChange();
    Vector3 _OldVec;
    Vector2 fittedTo;
    bool isPlaced = false;
};
