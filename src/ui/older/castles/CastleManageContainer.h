// Two panels of the older window of castles, for the clan that holds one: its taxes and who gets them, and the people
// who defend it. Only the clan's master changes anything.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "requests/CastleOrders.h"

class Image;
class RectTransform;
class Text;
class _TextData_CastleInfo;
class _TextData_NPCEnchantInfo;
class _TextData_NPCInfo_New;
struct ClanShare;
struct class_CastleInfo;
struct MunpaMemberData;

class ListItem_CastleReward_M : public Component {
public:
    Ref<Text> Text_Class, Text_Name, Text_Contribution, Text_ShareOut_Dia, Text_ShareOut_Coin;

    ListItem_CastleReward_M() : Component(Steps::None) {}
};

class ListItem_CastleUpgrade : public Component {
public:
    void ClickListItem();

    Ref<Image> Image_NpcIcon;
    Ref<Text> Text_Name, Text_Explain;
    int npcID = 0, npcUpgrade = 0, Array = 0; // the defender's row in the table, its level, and its place in this list

    ListItem_CastleUpgrade() : Component(Steps::None) {}
};

class CastleManageContainer : public Component {
public:
    void Hide(); // hides both panels

    // --- The taxes
    void Open(int castleID);
    void SetMunpaMemberListData();                   // the server has told who is in the clan
    void ClickDistribute(CastleOrders::Payee payee); // any but Clan
    enum TaxKind { Usual = 10, Tribute = 11 };       // the numbers that orders to change them once had
    void ClickChangeTaxRate(TaxKind kind);
    void ClickShareOut(); // pays the taxes out
    void SetManageUI();   // shows them anew

    // --- Those who defend it (CastleManageContainer_Defenders.cpp)
    void Open_MainTab(int castleID); // opens this panel, as Open does the other one
    void UpgradeDataResult();        // the server has told the defenders' levels
    void ClickNpc(const Ref<ListItem_CastleUpgrade>& listItem);
    void ClickUpgrade(); // raises the chosen one by a level

    Ref<SceneObject> CastleManageObj, CastleUpgradeObj;
    Ref<Text> Text_TaxRate, Text_TaxRateTribute;
    Ref<Image> Button_Type1_TaxRate, Button_Type1_TaxRateTribute, Button_Type1_ShareOut;
    Ref<SceneObject> Text_TaxRateTributeT; // the line about the tribute, which strong points don't have
    Ref<RectTransform> GainTaxCon;
    Ref<Text> Text_Tax_Dia, Text_Tax_Coin;
    List<Ref<SceneObject>> Image_Checkmark_Distribution, Image_Inactive_Distribution;
    Ref<ListItem_CastleReward_M> ListItem_CastleReward_M_My;
    List<Ref<ListItem_CastleReward_M>> list_ListItem_CastleReward_M;
    Ref<SceneObject> Text_RankDecisionTime;
    List<Ref<ListItem_CastleUpgrade>> list_ListItem_CastleUpgrade;
    Ref<Text> Text_NpcName, Text_NpcExplain;
    Ref<Image> Image_CostIcon;
    Ref<Text> Text_CostT, Text_Cost, Text_MunpaDia, Text_MunpaCoin;
    Ref<Image> Button_Type1_Upgrade;
    Ref<SceneObject> Image_Selected_Npc;

    CastleManageContainer() : Component(Steps::None) {}

private:
    static constexpr const char* MasterOnly = "SYSTEM.MUNPA_MASTER.ONLY_ERROR";
    bool Choose(int castleID);                              // false for a castle that can't be shown
    ClanShare ShareOf(const MunpaMemberData& member) const; // the member's share of the taxes
    void SetMunpaMember(ListItem_CastleReward_M& listItem, const MunpaMemberData& member);
    void SetUpgradeListItem(int arr, int npcID, int Up);
    void DeselectNpc();

    std::shared_ptr<class_CastleInfo> _CastleData;
    const _TextData_CastleInfo* _CastleInfo = nullptr;
    const _TextData_NPCEnchantInfo* _NPCEInfo = nullptr; // the present level of the chosen defender
    const _TextData_NPCInfo_New* _NPCInfo = nullptr;
    CastleOrders::Payee DistributeType = CastleOrders::Payee::EachAlike;
    int ClickedNpcArr = 0;     // the row of the chosen defender
    float fMemberDataTime = 0; // until this time the clan's members aren't asked for again
};
