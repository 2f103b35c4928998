// The older book of fights between players: the records, and who wins most. It shows what UICon_PVPBook keeps.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

#include <array>

class Image;
class InputField;
class ItemIcon;
class KillingRankContainer;
class Text;
class UICon_PVPBook;
struct DeathNote;
struct KillRecord;

class ListItem_KillingBook : public ListItem {
public:
    void Set(int place, const KillRecord& record, bool isChosen);
    void ClickItem();

    Ref<SceneObject> Image_Selected;
    Ref<Text> Text_Time, Text_Result, Text_Name, Text_Munpa;
    Ref<Image> Image_ResultIcon, Image_Job;
};

// What is said to whom one has killed, and to the killer. Each has a switch.
class SetKillingMsgCon : public Component {
public:
    void Open();
    void Close();
    void ClickOnOff(int type); // a PVPBookCon_Message::FightEnd
    void ClickConfirm();

    List<Ref<InputField>> InputBg;
    List<Ref<SceneObject>> Image_InActive; // lies over a text that is off
    List<Ref<Image>> Button_OnOff;
    List<Ref<Text>> Text_OnOff;

    SetKillingMsgCon() : Component(Steps::None) {}

private:
    void SetState(int type, bool on);

    std::array<bool, 2> says{}; // after each FightEnd, as the switches stand
};

class KillingBookUIContainer : public Component {
public:
    void Open();
    void Close();
    enum MainTab : int { Records, Ranking };
    void ClickMainTab(int tab);
    void OpenInfo();
    void InfoTab(int tab); // a page of the explanation
    void ClickSetMsg();
    void ShowRecords(); // they have come or changed
    static void CloseOpened();
    void Choose(int place);
    void ClickRevenge();

    Ref<SceneObject> TitleContainer; // has the bar with the money while it is open
    List<Ref<SceneObject>> Main_Tab, KillingInfoCon_Tab, KillingInfoContainer;
    Ref<SceneObject> KillingBookContainer, KillingInfoCon;
    Ref<::KillingRankContainer> KillingRankContainer;
    Ref<::SetKillingMsgCon> SetKillingMsgCon;
    List<Ref<ListItem_KillingBook>> ListItem_KillingBook_;
    Ref<Text> Text_Name, Text_Munpa, Text_Damage, Text_KP, Text_AttackerMsg, Text_DeathInfoT, Text_LossExp,
        Text_Revenge;
    List<Ref<ItemIcon>> LossItem; // what the death has cost
    Ref<Image> Button_Type1_Revenge;

    KillingBookUIContainer() : Component(Steps::None) {}

private:
    void ShowChosen();
    void ShowLosses(const DeathNote* death); // none: they are hidden
    void ShowRevenge(const KillRecord* record);
    std::shared_ptr<KillRecord> Chosen() const; // none without records

    int chosen = 0;
};
Ref<UICon_PVPBook> FightBook(); // the window that keeps the records, shown or not
