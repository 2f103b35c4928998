// A row for a member of the party. A press shows the buttons for leaving, expelling and handing over the party in place
// of the member's buffs.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "game/records/BuffRecords.h"

class Image;
class Slider;
class Text;
struct PartyMember;
struct PartyMemberInfo;

class ListItem_PartyList : public Component {
public:
    void Reset(); // empties the row
    // Gives the row to this member, with what only the list of the party tells. ShowState follows. order: his number in
    // the list, from 1.
    void Show(const PartyMemberInfo& member, int order);
    void ShowState(const PartyMember& member); // everything else, whatever of it has changed
    void SetBuff(int buff, bool on);           // buff: its number, or that of the skill that gives it

    void Click();
    void ClickLeave();
    void ClickDelegatePartyLeader();

    uint32_t uUnique = 0; // the id of the member's character
    std::string strTargetUserName;
    Dictionary<int, std::shared_ptr<ShownEffect>> dic_Buff, dic_DeBuff; // good and bad ones, by the number of SetBuff

    Ref<Text> Text_Name, Text_LeaveOrBen;
    Ref<Image> Image_MemberIcon, _Image_Order, _Image_MunpaIcon, _Image_MunpaMarkBg;
    Ref<Slider> Bar_HP, Bar_MP;
    Ref<SceneObject> BtnContainer, BuffContainer, Obj_PartyList_DelegatePartyLeaderButton;
    List<Ref<Image>> Image_BuffIcon, Image_DeBuffIcon;

    ListItem_PartyList() : Component(Steps::None) {}

private:
    void ShowButtons(bool on);
    void ShowBuffs();

    bool showsButtons = false;
};
