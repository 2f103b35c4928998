// The marks of characters on the minimap: who can be talked to or fought as a quest asks, bosses, killers.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "ui/framework/ObjectPool_PoolAlbe.h"

class Character;
class Object_On_MiniMap_Base;
class RectTransform;

class MiniMap : public Component {
public:
    void RefleshCharacter(const Ref<Character>& character); // it has come, or is another kind of target now
    void RefleshCharacter_All();                            // the same for all that are in view
    void FollowCharacter(const Character& character);       // its mark goes where it walks
    void RemoveCharacter(const Ref<Character>& character);

    // The kinds of marks that fit it, a bit each; 0 for none. Who gets which stands in MiniMapMark.cpp.
    static uint32_t CheckNeedCharcter(const Ref<Character>& character);

    void ShowExits(); // marks the ways out of the surroundings

    // The player has pressed a button of the minimap. A program that plays in his place hits the very same spot each
    // time, which the server is told.
    void CountClick();

    void Click_RegistHrfCurPosTP(); // puts a link to where the player stands into the chat

    // --- How many tiles it shows across: the player chooses one of the ranges of the define table, here or in the
    // settings, where designers switch that on. Otherwise the picture keeps its size.
    void UpdateScale(); // another one is chosen
    void ClickUpScale();
    void ClickDownScale();
    static int ShownTiles(); // 0 keeps the size

    // The inner map of a tile, 0 to 15.
    static int GetMyMapNum(int x, int y, int mapSize);

    Ref<Object_On_MiniMap_Base> Template;
    Ref<SceneObject> Template_Parent; // of the marks that aren't used
    Ref<RectTransform> Rect_MiniMap;  // the picture of the map, which carries the marks
    Ref<SceneObject> _MiniMapScaleControlCon;

    MiniMap() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    Ref<Object_On_MiniMap_Base> AddMark();
    void PlaceMark(const Object_On_MiniMap_Base& mark, const Int3& tile);
    void TakeBack(const Ref<Object_On_MiniMap_Base>& mark);
    void ChangeScale(int steps);

    Dictionary<uint32_t, Ref<Object_On_MiniMap_Base>> Dic_Npc_Obj;
    List<Ref<Object_On_MiniMap_Base>> exits;
    Vector2 lastClick;
    int equalClicks = 0;
    std::optional<ObjectPool_PoolAlbe<Object_On_MiniMap_Base>> Pool_MapObj;
};
