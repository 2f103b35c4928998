// What a map's text says behind its rows: how the air is, what can be heard, what moves or shines, and roofs.
//
//     fog #A8B8C0 42 90             its colour, and the distances where it begins and where it hides everything
//     sound Amb_Brook 70 40 12      never ends; it is heard 12 tiles around that tile
//     sound Amb_Birds 60 40 20 9    every 9 seconds
//     music BGM_Forge 162 56 9 7    plays while the player is within 9 x 7 tiles around it
//     thing Smoke 162 56            from the pack of such things; it is there while the player is near
//     light #9CC4E8 62 42 9         shines 9 tiles around; only the nearest few do
//     roof Roof 177 68 3 3          covers 3 x 3 tiles, and is away while the player is below it
//     tutorial _Tuto_Tree 153 45 Prop Pine
//                                   only the tutorial shows it, by that name; somebody is a Person, with his number
//                                   behind his look
#pragma once

#include "engine/Ref.h"

class MapObject;
class SceneObject;

class MapScenery {
public:
    // The air, roofs and what the tutorial shows come with the map; the rest it keeps for its inner maps.
    static void Add(MapObject& map, std::string_view text);
    // Each thing lies two levels below the part, so that MapObjControl finds it.
    static void AddInnerMap(MapObject& map, int number, const Ref<SceneObject>& part);
};
