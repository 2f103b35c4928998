// What all maps mark, the older ones and that of a boss area, too. Each says where a tile lies on its picture, and
// calls MarkMap when it shows another picture and when the party has moved (FieldNews). So what else all maps should
// mark, such as where a quest leads, is added there.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"

class RectTransform;
class SceneObject;
class _TextData_QuestInfo_New;

// Where that tile of a map lies on the picture that is shown; nothing if it isn't on that.
using PlaceOnPicture = std::function<std::optional<Vector2>(int map, const Int3& tile)>;

// party: the points that the map's layout has for the members, by their number. Their labels name them.
void MarkMap(const List<Ref<SceneObject>>& party, const PlaceOnPicture& placeOf);
List<Ref<SceneObject>> ObjectsOf(const List<Ref<RectTransform>>& points);
// Names only those points that have no other one beside them, as the names would cover each other. The newer world map
// doesn't need this: it finds room for the names of all its marks (UICon_WorldMap_Signs.cpp).
void NamePartyApart(const List<Ref<SceneObject>>& points);

// Where the player's quests lead. The world map numbers those places. Requests and missions of the clan aren't among
// them: their tables name a way (TextData_WarpInfo), and no tile.
struct QuestPlace {
    const _TextData_QuestInfo_New* Quest; // names the map
    Int3 Tile;
};
List<QuestPlace> QuestPlaces();
