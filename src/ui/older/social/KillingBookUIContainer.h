// The older book of fights between players: the records, and who wins most. It shows what UICon_PVPBook keeps.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class Image;
class InputField;
class ItemIcon;
class ListItem_Rank_Kill;
class Text;
class UICon_PVPBook;
struct DeathNote;
struct KillRecord;
struct WebRank;

class ListItem_KillingBook : public ListItem {
public:
    void Set(int place, const KillRecord& record, bool isChosen);
    void ClickItem();

    Ref<SceneObject> Image_Selected;
    Ref<Text> Text_Time, Text_Result, Text_Name, Text_Munpa;
    Ref<Image> Image_ResultIcon, Image_Job;
};

class ListItem_Rank_Kill : public ListItem {
public:
    void Set(const WebRank& rank, bool isChosen);
    void ClickItem();

    Ref<SceneObject> _MyRankObject, Image_Selected;
    Ref<Text> Text_Rank, Text_Rank_Sub, Text_Name, Text_Job, Text_Score, Text_Kill, Text_Death;

private:
    uint32_t player = 0;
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
};

// Who has won most fights in a week, and more about the one who is chosen.
class KillingRankContainer : public Component {
public:
    void Open();
    enum Week { LastWeek, ThisWeek };
    void ClickWeek(Week week);
    void Show(); // what is known now
    void Choose(uint32_t player);

    List<Ref<SceneObject>> Image_Week; // the marks of both
    Ref<ListItem_Rank_Kill> ListItem_Rank_Kill_My;
    List<Ref<ListItem_Rank_Kill>> list_ListItem_Rank_Kill;
    Ref<Text> Text_RankDecisionTime;
    // Of the chosen one, at first the player.
    Ref<Text> Text_Rank, Text_Name, Text_Munpa, Text_Point, Text_Kill, Text_Death;
    Ref<Image> Image_Job, Image_MunpaMark;
    Ref<Text> Text_InfoBenefit;
    List<Ref<Text>> Text_Benefit; // of places 1, 2, 3, 4 to 10, 11 to 30 and 31 to 50

    KillingRankContainer() : Component(Steps::None) {}

private:
    void ShowChosen(const WebRank& rank);
    std::string BenefitOf(int rank) const;
    bool isThisWeek = true;
    uint32_t chosen = 0;
};

class KillingBookUIContainer : public Component {
public:
    void Open();
    void Close();
    void ClickMainTab(int tab);
    void OpenInfo();
    void InfoTab(int tab);
    void ClickSetMsg();
    void ShowRecords(); // they have come or changed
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
