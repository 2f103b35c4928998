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

    // Why a character has a mark; several may hold.
    enum Reason : uint32_t {
        NoMark = 0,
        QuestTarget = 0x2,
        Boss = 0x400,
        HasFunction = 0x800, // a merchant and the like
        Killer = 0x2000,
        Monster = 0x4000,      // that the map points out
        SacredObject = 0x8000, // this and the following: on the map of a castle
        Occupier = 0x10000,    // a player with the power of such an object
        Gate = 0x20000,
        SignBoard = 0x40000,
        CastleOutsider = 0x80000, // a player with isCastleOutSide
        FriendInSiege = 0x100000, // soldiers
        FoeInSiege = 0x200000,
    };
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
