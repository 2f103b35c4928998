// The page of the clan window with the clan's armories. The master opens them one after the other; members raise their
// levels with items from their inventory, and the stats of the armories strengthen every member. While the page is
// open, it asks the server every second for their state, since nobody is told when others give something. Armories are
// counted from 0 (iGuildArmory_GroupIndex).
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Clans.h"
#include "ui/framework/UICon.h"

class Image;
class ItemIcon_New;
class ListItem_GuildArmory;
class ScrollView;
class Slider;
class Text;
class UICon_ConfirmWin_GuildArmoryBenefit;
class UICon_ConfirmWin_GuildArmoryContribution;

class GuildArmoryCon : public UICon {
public:
    void Open() override;
    void ClickSubTab(int tab);         // tab: a value of GuildArmoryTab
    void SetGuildArmoryTabArmoryTab(); // shows all armories anew
    void UpdateContentsPower();        // shows the power and the stats that all armories give together
    void FollowRank(); // shows them anew if the player's rank has changed: only some ranks can open armories

    // --- Answers of the server
    // An armory has changed: the page shows it 0.1 seconds later. given: the armories to which somebody has given
    // items.
    void ReceiveGuildArmoryUpdate(const List<int>& given);
    void ReceiveGuildArmoryRegistUpdate(); // the player's own gift was accepted: asks for the new state at once
    void OpeningRefused();                 // shows the question again

    // --- Opening an armory, which costs the clan money or the player items
    void OnGuildArmoryRockOpen_ButtonClick(int iGuildArmory_GroupIndex); // shows the price and asks
    void OnGuildArmoryOpenConfirmButtonClick();                          // opens the armory
    void CloseOpening();                                                 // the question
    void FollowClanMoney();                                              // whether the clan can pay the price

    // --- Giving items (GuildArmoryCon_Giving.cpp)
    // The inventory opens over the page, and the player chooses items there.
    void OnGuildArmoryAddInvenOpen_ButtoniClick(int iGuildArmory_GroupIndex);
    void CoGuildArmoryAddInvenBGUI_Open();      // shows the armory's progress behind the inventory, 0.2 seconds later
    void UpdateGuildArmoryAddInvenPercentBar(); // shows what the chosen items bring, and what giving them costs
    void OnButtonBack_GuildArmroryAddInven_Click();
    void GuildArmoryAddInvenBGUI_Close(); // the inventory has closed: hides the progress

    // --- The popups of an armory
    void SetGuildArmoryBenefitOpenUI(int iGuildArmory_GroupIndex, int iGuildArmory_Level);
    void SetGuildArmoryContributionOpenUI();

    List<Ref<Text>> Text_SubTab;
    List<Ref<SceneObject>> Obj_SubTabSelected;
    Ref<ScrollView> ScrollRect_GuildArmory;
    List<Ref<ListItem_GuildArmory>> ListItem_GuildArmorys; // in the order of the armories' indexes
    Ref<SceneObject> Obj_GuildArmoryStat;                  // the stats that all armories give together
    Ref<Text> Text_GuildArmoryPower, Text_GuildArmoryState_Title, Text_GuildArmoryStat;

    Ref<SceneObject> Obj_GuildArmory_Open; // the question whether to open an armory
    Ref<Text> Text_GuildArmory_OpenMainTitle, Text_GuildArmoryOpen_NeedContent, Text_GuildArmoryOpen_MyContent;
    // Shown when the price is items.
    Ref<SceneObject> Obj_GuildArmoryOpen_NeedItem_Root, Obj_GuildArmoryOpen_MyItem_Root;
    Ref<ItemIcon_New> ItemIconNew_GuildArmoryOpen_Item, ItemIconNew_GuildArmoryOpen_MyItem;
    Ref<Text> Text_GuildArmoryOpen_NeedItemCount, Text_GuildArmoryOpen_MyItemCount;
    // Shown when the price is the clan's money.
    Ref<SceneObject> Obj_GuildArmoryOpen_NeedCoin_Root, Obj_GuildArmoryOpen_MyNeedCoin_Root;
    Ref<Image> Image_GuildArmoryOpen_NeedCoin, Image_GuildArmoryOpen_MyCoin;
    Ref<Text> Text_GuildArmoryOpen_NeedCoinCount, Text_GuildArmoryOpen_MyCoin;
    std::string shortage; // says what is missing to open the armory; empty if the price can be paid
    bool bIsGuildArmoryOpenValid() const { return shortage.empty(); }

    Ref<UICon_ConfirmWin_GuildArmoryBenefit> Obj_GuildArmoryBenefit_Open;
    Ref<UICon_ConfirmWin_GuildArmoryContribution> Obj_GuildArmoryContribution_Open;

    Ref<SceneObject> Obj_GuildArmroryAddInven_UI; // the armory's progress, shown behind the inventory
    Ref<Slider> Slider_GuildArmory_Exe;
    Ref<Text> Text_GuildArmory_Name, Text_GuildArmory_Exe_Title, Text_GuildArmory_Before_Exe_Percent,
        Text_GuildArmory_After_Exe_Percent;
    Ref<Text> Text_GuildArmory_CoinCostTitle, Text_GuildArmory_CoinCostTotal;

    GuildArmoryTab eCurGuildArmoryTab{};
    int iGuildArmoryGroupIndex = 0; // the armory that is being opened or that gets items
    // --- What the items bring that are chosen at the moment
    static float iGuildArmoryAfterPointTotal(); // their points for the armory
    static int iGuildArmoryCosttotal();         // the coins that giving them costs
    float fGuildArmoryLogicalPercent() const;   // the armory's progress with them, in percent; may exceed 100

    bool bIsGuildArmoryDataUpdated = false; // an armory has changed, which the page only shows in a moment

private:
    void StartSendGuildArmoryRepeat();
    Routine CoSendGuildArmoryRepeat();
    // bIsGuildArmoryCurGroupAlermStart: others have given to the armory to which the player gives items.
    Routine CoGuildArmoryUpdate(bool bIsGuildArmoryCurGroupAlermStart);
    void SetGuildArmoryOpenUI();
    void ShowPriceInMoney(enum_CostType currency, int64_t needed); // for a price in the clan's money
    void ShowPriceInItems(int64_t needed);                         // for a price in items of the player

    Routine WaitGuildArmoryAddInvenBGUI_Open();
    Routine AnimateSliderValue(float to, float duration);
    void InitGuildArmoryAddInvenPercentBar();
    // Called while the player chooses items, when the armory has changed.
    void FollowChange(bool bIsGuildArmoryCurGroupAlermStart);
    void SetGuildArmoryCostText();

    int iMunpaInfoClass = 0; // the player's rank for which the armories are shown
    RunningRoutine asking, _guildArmorySliderTween;
};
