// Reads the lines that a map's text has behind its rows of tiles: fog, sounds, music, things, lights and roofs. Most
// lines name a tile by its two numbers. The things of the tutorial stand there, too.
//
//     fog #A8B8C0 42 90             its colour, and the distances where it begins and where it hides everything
//     sound Amb_Brook 70 40 12      plays without an end, and is heard up to 12 tiles from tile 70, 40
//     sound Amb_Birds 60 40 20 9    the same, but only every 9 seconds
//     music BGM_Forge 162 56 9 7    plays while the player is within the 9 x 7 tiles around tile 162, 56
//     thing Smoke 162 56            comes from the pool of map objects, and is shown only while the player is near
//     light #9CC4E8 62 42 9         shines 9 tiles far; only the nearest few lights burn
//     roof Roof 177 68 3 3          covers 3 x 3 tiles, and is hidden while the player is below it
//     tutorial _Tuto_Tree 153 45 Prop Pine
//                                   a thing that only the tutorial shows, and the name by which it finds the thing;
//                                   for somebody, Person stands in place of Prop, and his NPC number at the end
#pragma once

#include "engine/Ref.h"

class MapObject;
class SceneObject;

class MapScenery {
public:
    // Adds the fog, the roofs and what the tutorial shows. Sounds, music, things and lights are kept for AddInnerMap.
    static void Add(MapObject& map, std::string_view text);
    // Adds the scenery of one inner map below its part. Each thing lies two levels deeper, so that MapObjControl finds
    // it.
    static void AddInnerMap(MapObject& map, int number, const Ref<SceneObject>& part);
};
