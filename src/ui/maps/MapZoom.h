// Zooming a map in three steps, as the world map (UICon_WorldMap) and the maps of castles (CastleMapView) do it.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "protocol/enums/Maps.h"

class Image;
class RectTransform;

namespace MapZoom {

// Beginning with the whole map. Each value says how many times larger the map is.
constexpr ZoomType Steps[]{ZoomType::reduce, ZoomType::Normal, ZoomType::expand};
int StepOf(ZoomType zoom); // its place among these

void PaintButton(const Ref<Image>& button, bool isChosen);           // also for maps with other steps
void PaintButtons(const List<Ref<Image>>& buttons, ZoomType chosen); // the button for the nearest view comes first

// The point that stays in the middle when the zoom changes, measured from the middle of the map. If the whole map has
// been shown until now, it is `focus`.
Vector2 MiddleOfView(const RectTransform& map, Vector2 focus);

} // namespace MapZoom
