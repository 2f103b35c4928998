// What belongs to the minimap beside its picture (UICon_Minimap): the marks for NPCs with a function, targets of
// quests, bosses, players who have killed others and the exits; how much of the surroundings it shows; a link to the
// place.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "ui/framework/ObjectPool_PoolAlbe.h"

class Character;
class Object_On_MiniMap_Base;
class RectTransform;
struct MarkLook;

class MiniMap : public Component {
public:
    // Called when the character appears, or becomes another kind of target.
    void RefleshCharacter(const Ref<Character>& character);
    void RefleshCharacter_All();                      // the same for all characters in view
    void FollowCharacter(const Character& character); // moves the character's mark to where it walks
    void RemoveCharacter(const Ref<Character>& character);

    // The look of the character's mark; none if it gets no mark. MiniMapMark.cpp has the list of kinds.
    static std::optional<MarkLook> CheckNeedCharcter(const Ref<Character>& character);

    void ShowExits(); // marks the exits of the part of the map that is shown

    // Called when the player presses a button of the minimap. Programs that play in his place press exactly the same
    // spot each time; the server is told of that.
    void CountClick();

    void Click_RegistHrfCurPosTP(); // puts a link to the player's place into the chat

    // --- How many tiles the minimap shows from left to right. If the define table switches this on, the player chooses
    // one of the table's ranges, here or in the settings. Otherwise the picture keeps its size
    void UpdateScale();    // called when the player has chosen another range
    void ClickUpScale();   // chooses the next shorter range
    void ClickDownScale(); // chooses the next longer one
    // The device keeps the number of the chosen range under this name.
    static constexpr const char* ChosenRange = "MiniMapShowRange";
    static int UsualRange(); // the number of the range until the player chooses one
    static int ShownTiles(); // 0: the picture keeps its size

    // The number of the inner map that a tile belongs to, from 0 to 15. mapSize: see MapInfo::MapSize
    static int GetMyMapNum(int x, int y, int mapSize);

    Ref<Object_On_MiniMap_Base> Template;
    Ref<SceneObject> Template_Parent; // the parent of marks that aren't in use
    Ref<RectTransform> Rect_MiniMap;  // the picture of the map, and the parent of the marks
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
