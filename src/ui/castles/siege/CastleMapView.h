// The base class for maps of castles: a picture with marks on it, which can be zoomed in three steps. The marks grow
// less than the picture.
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
    void ClickZoom(int zoom); // zoom: the value of a ZoomType
    void PlusZoom();
    void MinusZoom();

    void SetZoomUI(); // moves to the present zoom step
    // Turns the coordinates of a tile into a place on the picture, measured from its lower left corner.
    Vector2 GetExchangePos(int posX, int posY, int Mapindex, int InnerMapIndex) const;

    ::ZoomType ZoomType;
    Ref<RectTransform> LocalContainer; // the picture with all marks on it
    Ref<Image> Image_Map;              // shows the map that the layout names
    List<Ref<Image>> Image_ZomeBtn;    // the button for the largest zoom comes first
    Ref<RectTransform> rect_MyPoint;
    // The size of the marks at each zoom step; so they look only a little larger when the map grows.
    List<float> Tesst_fscale{1.0f, 0.5f, 0.3f};

protected:
    CastleMapView();
    void Created() override;

    // Marks that are resized together. From: their size before; if it is empty, the present size of the first one
    // counts.
    struct Marks {
        List<Ref<SceneObject>> Objects;
        std::optional<float> From;
    };
    virtual List<Marks> ZoomedMarks() const = 0;
    // What comes into the middle when the player begins to zoom; measured from the middle of the whole picture.
    virtual Vector2 Focus() const { return {}; }
    template <typename Part>
    static Marks MarksOf(const List<Ref<Part>>& parts, std::optional<float> from = std::nullopt) {
        Marks marks{{}, from};
        for (const Ref<Part>& part : parts)
            if (part) marks.Objects.Add(&part->Object());
        return marks;
    }

    static bool IsMapOfPlayer(int map);
    void PlaceOwnMark(int map); // marks the player's place on the map where he is

private:
    void GoToStep(int step);
    float GetScaleLerp() const; // the size of the marks at this zoom step
    void LetDrag(bool on);
    Routine ZoomOverSeconds(float end, float seconds, float scaleOfMarks);

    RunningRoutine ZoomRoutine;
};
