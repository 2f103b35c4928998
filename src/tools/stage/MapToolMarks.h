// Draws over the map what the visible tiles mean, and the way. It also receives the presses on the map.
#pragma once

#include "engine/ui/Graphic.h"
#include "engine/ui/PointerHandlers.h"

class MapObject;
class MapToolManager;

class MapToolMarks : public Graphic, public PointerClickHandler {
public:
    static std::string_view MeaningOf(const MapObject& map, int x, int y); // empty if there is no tile
    static Color ColorOf(std::string_view meaning);

    Ref<MapToolManager> Tool;
    bool ShowsMeanings = true;

    void Draw(Painter& painter, Vector2 size) override;
    void OnPointerClick(PointerData& pointer) override;
    MapToolMarks() : Graphic(Steps::EveryFrame) {}

protected:
    void LateStep() override { LookChanged(); }

private:
    using See = std::function<Vector2(const Vector3& point)>; // turns a point of the world into a place on the screen
    void DrawMeanings(Painter& painter, const See& see) const;
    void DrawWay(Painter& painter, const See& see) const;
};
