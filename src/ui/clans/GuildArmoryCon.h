// The page of the clan window with the clan's armories. The master opens them one after the other; members raise them
// with items from their inventory, and what they give strengthens everybody. While it is seen, it asks the server every
// second how they stand.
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
    void ClickSubTab(int tab);
    void SetGuildArmoryTabArmoryTab(); // shows all armories anew
    void UpdateContentsPower();        // and what all of them give together

    // --- Answers of the server
    void ReceiveGuildArmoryUpdate();       // an armory has changed: shows them a moment later
    void PointsCame(int armory);           // before that: somebody has given to it
    void ReceiveGuildArmoryRegistUpdate(); // a gift has arrived: asks at once
    void OpeningRefused();                 // the question stays

    // --- Opening an armory: what it costs the clan
    void OnGuildArmoryRockOpen_ButtonClick(int iGuildArmory_GroupIndex);
    void OnGuildArmoryOpenConfirmButtonClick();
    void CloseOpening();

    // --- Giving items (GuildArmoryCon_Giving.cpp). The inventory opens over the page and tells of each item that is
    // chosen or taken back.
    void OnGuildArmoryAddInvenOpen_ButtoniClick(int iGuildArmory_GroupIndex);
    void CoGuildArmoryAddInvenBGUI_Open(); // shows the progress behind the inventory, a moment later
    // An item was chosen that is worth so many points, or with bIncrease false taken back.
    void UpdateGuildArmoryAddInvenPercentBar(float fPoint, int iCostValue, bool bIncrease);
    void OnButtonBack_GuildArmroryAddInven_Click();
    void GuildArmoryAddInvenBGUI_Close();

    // --- Its popups
    void SetGuildArmoryBenefitOpenUI(int iGuildArmory_GroupIndex, int iGuildArmory_Level);
    void SetGuildArmoryContributionOpenUI();

    List<Ref<Text>> Text_SubTab;
    List<Ref<SceneObject>> Obj_SubTabSelected;
    Ref<ScrollView> ScrollRect_GuildArmory;
    List<Ref<ListItem_GuildArmory>> ListItem_GuildArmorys; // by armory
    Ref<SceneObject> Obj_GuildArmoryStat;                  // what all of them give together
    Ref<Text> Text_GuildArmoryPower, Text_GuildArmoryState_Title, Text_GuildArmoryStat;

    Ref<SceneObject> Obj_GuildArmory_Open; // asks whether to open an armory
    Ref<Text> Text_GuildArmory_OpenMainTitle, Text_GuildArmoryOpen_NeedContent, Text_GuildArmoryOpen_MyContent;
    Ref<SceneObject> Obj_GuildArmoryOpen_NeedItem_Root, Obj_GuildArmoryOpen_MyItem_Root; // for a price in items
    Ref<ItemIcon_New> ItemIconNew_GuildArmoryOpen_Item, ItemIconNew_GuildArmoryOpen_MyItem;
    Ref<Text> Text_GuildArmoryOpen_NeedItemCount, Text_GuildArmoryOpen_MyItemCount;
    Ref<SceneObject> Obj_GuildArmoryOpen_NeedCoin_Root, Obj_GuildArmoryOpen_MyNeedCoin_Root; // in the clan's money
    Ref<Image> Image_GuildArmoryOpen_NeedCoin, Image_GuildArmoryOpen_MyCoin;
    Ref<Text> Text_GuildArmoryOpen_NeedCoinCount, Text_GuildArmoryOpen_MyCoin;
    bool bIsGuildArmoryOpenValid = true; // the clan can pay
    std::string shortage;                // else

    Ref<UICon_ConfirmWin_GuildArmoryBenefit> Obj_GuildArmoryBenefit_Open;
    Ref<UICon_ConfirmWin_GuildArmoryContribution> Obj_GuildArmoryContribution_Open;

    Ref<SceneObject> Obj_GuildArmroryAddInven_UI; // the progress behind the inventory
    bool bOpensInven = false;                     // which is to open for giving
    Ref<Slider> Slider_GuildArmory_Exe;
    Ref<Text> Text_GuildArmory_Name, Text_GuildArmory_Exe_Title, Text_GuildArmory_Before_Exe_Percent,
        Text_GuildArmory_After_Exe_Percent;
    Ref<Text> Text_GuildArmory_CoinCostTitle, Text_GuildArmory_CoinCostTotal;

    GuildArmoryTab eCurGuildArmoryTab{};
    int iGuildArmoryGroupIndex = 0;                // the armory that is being opened or raised
    float fGuildArmoryLogicalPercent = 0;          // its progress with what is chosen; may pass 100
    int iGuildArmoryCosttotal = 0;                 // what giving that costs
    bool bIsGuildArmoryDataUpdated = false;        // it has changed meanwhile
    bool bIsGuildArmoryCurGroupAlermStart = false; // somebody else has given to it, too

private:
    void StartSendGuildArmoryRepeat();
    Routine CoSendGuildArmoryRepeat();
    Routine CoGuildArmoryUpdate();
    void SetGuildArmoryOpenUI();
    void ShowPriceInMoney(enum_CostType currency, int64_t needed); // of the clan
    void ShowPriceInItems(int64_t needed);                         // of the player

    struct Level {
        float Points = 0, Gap = 0; // gathered, and needed for the next one
    };
    Level Reached() const; // of the armory that is being raised
    Routine WaitGuildArmoryAddInvenBGUI_Open();
    Routine AnimateSliderValue(float to, float duration);
    void ForgetChosen(); // the items that were chosen: what they are worth and cost
    void InitGuildArmoryAddInvenPercentBar();
    void ShowProgress(); // with what is chosen
    void FollowOthersGift();
    void SetGuildArmoryCostText();

    RunningRoutine asking, _guildArmorySliderTween;
    float iGuildArmoryAfterPointTotal = 0; // what the chosen items are worth
};
