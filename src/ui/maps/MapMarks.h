// What all maps mark, the older ones and that of a boss area, too: MarksOfAllMaps in the source file has the list, so
// that a further mark is one more entry there, and whoever changes it tells FieldNews::PartyMoved. Each map says where
// a tile lies on its picture.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"

class RectTransform;
class _TextData_QuestInfo_New;

// Where that tile of a map lies on the picture that is shown; nothing if it isn't on that.
using PlaceOnPicture = std::function<std::optional<Vector2>(int map, const Int3& tile)>;

// points: those that the map's layout has for marks, the first ones for members of the party, by their number. Their
// labels name them. Where there are more marks, further points are made like the first.
void MarkMap(List<Ref<RectTransform>>& points, const PlaceOnPicture& placeOf);
// Names only those points that have no other one beside them, as the names would cover each other. The newer world map
// doesn't need this: it finds room for the names of all its marks (UICon_WorldMap_Signs.cpp).
void NameMarksApart(const List<Ref<RectTransform>>& points);

// Where the player's quests lead. The world map numbers those places. Requests and missions of the clan aren't among
// them: their tables name a way (TextData_WarpInfo), and no tile.
struct QuestPlace {
    const _TextData_QuestInfo_New* Quest; // names the map
    Int3 Tile;
};
List<QuestPlace> QuestPlaces();
