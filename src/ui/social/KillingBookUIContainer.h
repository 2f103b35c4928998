// The older book of fights between players: the records with what was lost, and a ranking of killers.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class Image;
class InputField;
class ItemIcon_New;
class ListItem_Rank;
class Text;

struct KillingBookRecord {
    uint32_t m_dwResult = 0; // bits 0 to 3: revenges that are left; 4 to 11: clan mark; 12 to 15: class; 16: who died
    uint32_t m_dwPKTime = 0; // 0: the record is empty
    std::string m_wszName, m_wszMName, m_wszMSG; // the other one, his clan, and what the killer says
    uint32_t m_dwLossExp = 0, m_dwDamage = 0;
    List<std::pair<int, int>> LossItem; // items, and their levels or counts
    int iPKPoint = 0;

    bool IsDeath() const { return (m_dwResult >> 16 & 15) != 0; }
    int Job() const { return static_cast<int>(m_dwResult >> 12 & 15); }
    bool HasClan() const { return (m_dwResult >> 4 & 255) != 0; }
    int RevengesLeft() const { return static_cast<int>(m_dwResult & 15); }
};

class ListItem_KillingBook : public ListItem {
public:
    void SetListItem(int key, const KillingBookRecord& data, bool isChosen);
    void ClickItem();

    int iKillingBookID = 0;
    Ref<SceneObject> Image_Selected;
    Ref<Text> Text_Time, Text_Result, Text_Name, Text_Munpa;
    Ref<Image> Image_ResultIcon, Image_Job;
};

// What is said to whom one has killed, and to the killer. Each can be switched off; the arrays have these two.
class SetKillingMsgCon : public Component {
public:
    void Open();
    void Close();
    void SetState(int type, bool OnOff);
    void ClickOnOff(int type);
    void ClickConfirm();
    void ConfirmRecive(bool bConfirm);

    List<Ref<InputField>> InputBg;
    List<Ref<SceneObject>> Image_InActive; // lies over a text that is off
    List<Ref<Image>> Button_OnOff;
    List<Ref<Text>> Text_OnOff;

    SetKillingMsgCon() : Component(Steps::None) {}
};

// One ranking of this week and one of the last.
class KillingRankContainer : public Component {
public:
    using Row = Dictionary<std::string, std::string>; // as the web service writes it
    void GetDataResult(const Row& dic_myinfo, const List<Row>& list_rank, uint32_t rankinit);

    static constexpr int LastWeek = 5, ThisWeek = 6;
    int rankType = LastWeek;

    Ref<ListItem_Rank> ListItem_Rank_Kill_My;
    List<Ref<ListItem_Rank>> list_ListItem_Rank_Kill;
    // The player's own place.
    Ref<Text> Text_RankDecisionTime, Text_Rank, Text_Name, Text_Munpa, Text_Point, Text_Kill, Text_Death;
    Ref<Text> Text_InfoBenefit;
    List<Ref<Text>> Text_Benefit; // of places 1, 2, 3, 4 to 10, 11 to 30 and 31 to 50

    KillingRankContainer() : Component(Steps::None) {}

private:
    std::string BenefitOf(int rank) const;
};

class KillingBookUIContainer : public Component {
public:
    void Open();
    void Close();
    void CallUIAllOff(); // only hides it
    void ClickMainTab(int tab);
    void OpenInfo();
    void InfoTab(int tab);
    void CloseInfo();
    void ClickSetMsg();
    void SetMsg(uint32_t uMsgOnOff, const std::string& strWMsg, const std::string& strLMsg);
    void SetKillingBookData(const List<KillingBookRecord>& data, uint32_t uMsgOnOff, const std::string& strWMsg,
                            const std::string& strLMsg);
    void Choose(int id);
    void ClickRevenge();
    void RevengeResult();

    bool bWinMsg = false, bLoseMsg = false;
    std::string strWinMsg, strLoseMsg;

    Ref<SceneObject> TitleContainer; // has the bar with the money while it is open
    List<Ref<SceneObject>> Main_Tab, KillingInfoCon_Tab, KillingInfoContainer;
    Ref<SceneObject> KillingBookContainer, KillingInfoCon;
    Ref<::KillingRankContainer> KillingRankContainer;
    Ref<::SetKillingMsgCon> SetKillingMsgCon;
    List<Ref<ListItem_KillingBook>> ListItem_KillingBook_;
    Ref<Text> Text_Name, Text_Munpa, Text_Damage, Text_KP, Text_AttackerMsg, Text_DeathInfoT, Text_LossExp;
    List<Ref<ItemIcon_New>> ItemIcon;
    Ref<Text> Text_Revenge;
    Ref<Image> Button_Type1_Revenge;

    KillingBookUIContainer() : Component(Steps::None) {}

private:
    void ShowList();
    void SetKillingInfo();

    static constexpr int Nobody = -1;
    Dictionary<int, KillingBookRecord> dic_KillingBookData;
    int iClickedID = Nobody;
    bool bUpdateKillingInfo = true; // the records were never asked for
};
