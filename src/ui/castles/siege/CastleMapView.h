// What the maps of castles have in common: a picture that can be zoomed in three steps, with marks that don't grow as
// fast as it does, and the places of tiles on it.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Image;
class RectTransform;
enum class ZoomType : int32_t;

class CastleMapView : public Component {
public:
    // --- Buttons
    void ClickZoom(int zoom); // the value of a ZoomType
    void PlusZoom();
    void MinusZoom();

    void SetZoomUI(); // goes to the present step
    // The place of a tile on the picture, from its lower left corner. With the inner map -1 it is the player's.
    Vector2 GetExchangePos(int posX, int posY, int Mapindex, int InnerMapIndex) const;

    ::ZoomType ZoomType;
    Ref<RectTransform> LocalContainer; // the picture with everything on it
    Ref<Image> Image_Map;              // wears the picture of the map that its layout names
    List<Ref<Image>> Image_ZomeBtn;    // the largest step first
    Ref<RectTransform> rect_MyPoint;
    List<float> Tesst_fscale{1.0f, 0.5f, 0.3f}; // of the marks, at each step: they stay a little larger than at first

protected:
    CastleMapView();
    void Created() override;

    // Marks that are scaled alike, and the scale that they come from; none: the present one of the first.
    struct Marks {
        List<Ref<SceneObject>> Objects;
        std::optional<float> From;
    };
    virtual List<Marks> ZoomedMarks() const = 0;
    template <typename Part>
    static Marks MarksOf(const List<Ref<Part>>& parts, std::optional<float> from = std::nullopt) {
        Marks marks{{}, from};
        for (const Ref<Part>& part : parts)
            if (part) marks.Objects.Add(&part->Object());
        return marks;
    }

    static bool IsMapOfPlayer(int map);
    void PlaceOwnMark(int map); // where the player stands, on the map where he is

private:
    int ZoomStep() const; // from 0, the whole map, up
    void GoToStep(int step);
    float GetScaleLerp() const; // of the marks, at this step
    void PaintZoom();
    Routine ZoomOverSeconds(float end, float seconds, float scaleOfMarks);

    RunningRoutine ZoomRoutine;
};
