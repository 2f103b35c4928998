// The older book of fights between players: records of the player's fights, and the ranking of the week. FightRecords
// keeps the records.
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
struct DeathNote;
struct KillRecord;

// A fight. place: among the records.
class ListItem_KillingBook : public ListItem {
public:
    void Set(int place, const KillRecord& record, bool isChosen);
    void ClickItem();

    Ref<SceneObject> Image_Selected;
    Ref<Text> Text_Time, Text_Result, Text_Name, Text_Munpa;
    Ref<Image> Image_ResultIcon, Image_Job, Image_Munpa;
};

// What the player says after a fight that he has won, and after one that he has lost. Each text can be switched off.
class SetKillingMsgCon : public Component {
public:
    void Open();
    void Close();
    void ClickOnOff(int type); // type: a FightRecords::FightEnd
    void ClickConfirm();

    List<Ref<InputField>> InputBg;
    List<Ref<SceneObject>> Image_InActive; // covers a text that is switched off
    List<Ref<Image>> Button_OnOff;
    List<Ref<Text>> Text_OnOff;

    SetKillingMsgCon() : Component(Steps::None) {}

private:
    void SetState(int type, bool on);

    std::array<bool, 2> says{}; // whether the player says something, by FightEnd; not sent to the server yet
};

class KillingBookUIContainer : public Component {
public:
    void Open();
    void Close();
    enum MainTab : int { Records, Ranking };
    void ClickMainTab(int tab);                  // tab: a MainTab
    void OpenInfo();                             // explains the book
    void InfoTab(int tab);                       // tab: a page of the explanation
    void ClickSetMsg();                          // opens the texts that the player says
    void ShowRecords();                          // the server has sent the records, or they have changed
    static Ref<KillingBookUIContainer> Opened(); // null unless the book is open
    void Choose(int place);                      // tells more about the fight at that place
    void ClickRevenge();                         // asks whether to go to the killer of the chosen fight

    Ref<SceneObject> TitleContainer; // holds the bar with the player's money while this window is open
    List<Ref<SceneObject>> Main_Tab, KillingInfoCon_Tab, KillingInfoContainer;
    Ref<SceneObject> KillingBookContainer, KillingInfoCon;
    Ref<::KillingRankContainer> KillingRankContainer;
    Ref<::SetKillingMsgCon> SetKillingMsgCon;
    List<Ref<ListItem_KillingBook>> ListItem_KillingBook_;
    Ref<Text> Text_Name, Text_Munpa, Text_Damage, Text_KP, Text_AttackerMsg, Text_DeathInfoT, Text_LossExp,
        Text_Revenge;
    List<Ref<ItemIcon>> LossItem; // the items that were lost by this death
    Ref<Image> Button_Type1_Revenge;

    KillingBookUIContainer() : Component(Steps::None) {}

private:
    void ShowChosen();
    void ShowLosses(const DeathNote* death); // death: null hides the losses
    void ShowRevenge(const KillRecord* record);
    std::shared_ptr<KillRecord> Chosen() const; // null when there are no records

    int chosen = 0;
};
