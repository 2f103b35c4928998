// A party dungeon was won: how many rewards the player takes for tickets.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class ItemIcon_New;
class Slider;
class Text;
class _TextData_PartyDungeon;

class UICon_Confirm_PartyDungeon_ResultCount : public UICon {
public:
    void Confirm_PartyDungeon_ResultCount();
    void SliderChange();
    void ClickPlus();
    void ClickMinus();
    void ClickMin();
    void ClickMax();
    void ClickApply();
    void EscapeClose() {} // it has to be answered: there is no way back to it

    inline static int _i32_ID = 0, _i32_Difficulty = 0; // of the dungeon that was left last

    Ref<Slider> _SliderCon;
    Ref<ItemIcon_New> _Icon_Ticket;
    Ref<Text> _Text_TicketCount;
    List<Ref<SceneObject>> _Arr_ItemIcon_Back; // a slot with its icon and count
    List<Ref<ItemIcon_New>> _Arr_ItemIcon;
    List<Ref<Text>> _Text_Count;
    Ref<Text> Text_Tickets; // what taking them costs
    const _TextData_PartyDungeon* _Info = nullptr;
    int _i32_CurValue = 0;
};
