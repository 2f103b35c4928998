// After winning a party dungeon, asks how many rewards the player wants to buy with his tickets.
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
    void EscapeClose() {} // the back key doesn't close it, as the player couldn't open this window again

    Ref<Slider> _SliderCon;
    Ref<ItemIcon_New> _Icon_Ticket;            // with the number of tickets for one set of rewards
    Ref<Text> _Text_TicketCount;               // by how many sets that number is multiplied
    List<Ref<SceneObject>> _Arr_ItemIcon_Back; // the slots, each with an icon and a count
    List<Ref<ItemIcon_New>> _Arr_ItemIcon;
    List<Ref<Text>> _Text_Count;
    Ref<Text> Text_Tickets; // how many tickets all chosen sets cost
    const _TextData_PartyDungeon* _Info = nullptr;
    int _i32_CurValue = 0; // how many sets the player has chosen
};
