// The meridians: chains of points. Each try opens some points at random or none. When all tries are used up, the
// meridian has to be reset.
#pragma once

#include "ui/framework/UICon.h"

class GyeongMaekIconCtrl;
class Gyeongmaek_Pos;
class Image;
class ListItem_GyeongMaekOption;
class Text;
class _TextData_GyeongMaekEnchantInfo;
class _TextData_GyeongMaekInfo;
struct GyeongMaekData;
enum class enum_CostType : int32_t;

class UICon_GyeongMaek : public UICon {
public:
    // --- What is shown (UICon_GyeongMaek.cpp)
    void Open() override;
    void Close() override;
    void ClickMainTab(int tab);
    void ClickSubTab(int subtab);
    // Tabs and the meridians in them count from 0.
    static std::string NameOfTab(int tab) { return SetMainTab(tab); }
    static std::string NameOfMeridian(int tab, int sub) { return SetSubTab(tab, sub); }
    // The place of the meridian in the player's record; that of the first one if there is no such sub tab.
    static int FindIndex(int iMaintab, int iSubTab);

    void GoodsUpdate();           // shows how much the player has of what a try costs
    void ButtonUpdate();          // writes on the buttons what they do and cost, or why there are no tries
    void ShowMeans();             // the bag, the player's title or his skills have changed: shows what he can do now
    void GyeongMaekPercentage();  // shows the chances of the next try, or hides them
    void MarkOption(int point);   // marks the row of a point that has just opened
    void ActiveBtn(bool bActive); // only the button for a reset: false covers it while points light up
    bool AllOpen() const;         // whether all points of the shown meridian are open

    // --- Tries and resets (UICon_GyeongMaek_Tries.cpp)
    void ClickOneTry() { GyeongMaekFiveTry(false); }
    void ClickFiveTry() { GyeongMaekFiveTry(true); }
    void GyeongMaekReset();
    void FirstReward(int iRewardIndex); // shows the skill that a point has given
    void SetPrefab();                   // the server has sent the list of all meridians
    // An operator resets all meridians. Called before they are forgotten; the window shows it when it opens next.
    void ReceiveGyeongMaekReset();
    // The server's answer to a try, which has opened iOpenCount points. On the older screen they light up after a tap,
    // otherwise at once.
    void GyeongMaekWait(int iOpenCount);
    void GyeongMaekResult(); // the player has tapped to see them

    List<Ref<SceneObject>> _MainTab, _MainTabSelected, _SubTab, _SubTabSelected;
    List<Ref<Text>> _Text_MainTab, _Text_SubTab;
    Ref<GyeongMaekIconCtrl> MainGyeongmaek;
    List<Ref<Gyeongmaek_Pos>> Gyeongmaek_Pos_; // one for each meridian
    List<Ref<ListItem_GyeongMaekOption>> OptionTextList;
    List<Ref<Image>> Image_Goods;
    Ref<Text> Text_Held, Text_OnePrice, Text_FivePrice, Text_ResetPrice, Text_OneTry, Text_FiveTry, Text_TryCount,
        Text_Name, Text_Grade, Text_Condition;
    List<Ref<Text>> Text_Percentage;
    Ref<Image> Button_OneTry, Button_FiveTry, Button_Reset, Image_ResetGoods;
    Ref<SceneObject> Obj_Percentage, Obj_SynthesisBonus, Obj_Result;
    Ref<SceneObject> Obj_Condition; // covers a meridian that the player can't open yet, and says why
    Ref<Text> Text_Result;
    Ref<SceneObject> Obj_ResetLock;

private:
    // --- Refresh the window: FindGyeongMaekPrefab, and then UpdateUI. The others are steps of these
    void FindGyeongMaekPrefab(); // the meridian's picture, and what its points give
    void SetGyeongMaekText();    // what the points give, and what the player needs for them
    void UpdateUI();             // everything below the picture
    void GyeongMaekInfoUpdate(); // the number of tries, and the buttons
    void CurGrade();             // the name of the last open point

    void GyeongMaekFiveTry(bool bFiveCheck); // false: one try; true: as many as the second button offers
    std::string WhyNotTry(int times) const; // why the player can't pay so many tries, in words for him; empty if he can
    // Whether points are lighting up. The player can't reset or change the tab then.
    bool bAnimCheck() const;
    // NameOfTab and NameOfMeridian; they set nothing.
    static std::string SetMainTab(int type);
    static std::string SetSubTab(int type, int subtype);
    std::shared_ptr<GyeongMaekData> Shown() const;
    const _TextData_GyeongMaekEnchantInfo* BaseRow() const;
    bool IsShownTab(int main, int sub) const { return main == iMainTap && sub == iSubTab; }
    List<const _TextData_GyeongMaekEnchantInfo*> ShownTries() const; // the table rows of the tries, in their order
    enum_CostType TryCurrency() const;
    void SetShowCoins(enum_CostType right);
    void ShowChances(bool on);
    void NameTries();                 // writes the prices and numbers on the buttons for tries
    List<int> iReinGoods() const;     // the price of each try, in their order
    int iRemainCount() const;         // how many tries the second button offers: five, or fewer if fewer are left
    int64_t PriceOf(int tries) const; // what the next tries cost together
    int64_t i64Goods() const;         // how much the player has of what a try costs
    int64_t iFiveReinGood() const { return PriceOf(iRemainCount()); }
    struct Price {
        enum_CostType Currency; // Null: this meridian can't be reset
        int Amount;
    };
    Price ResetPrice() const;
    bool CanReset() const; // false if the player can't pay; he is told so
    void AskAgain(bool confirm);
    void SendReset(bool confirm);
    // A point that needs something which the player doesn't have yet; null: none.
    const _TextData_GyeongMaekInfo* FindClosed() const;
    void BGSetting(bool bActive, const std::string& text); // shows Obj_Condition with this text, or hides it

    int iMainTap = -1, iSubTab = -1;
    int iChallengeCount = 0, iMaxCount = 10; // tries since the last reset, and how many are allowed
    int iWaitCount = 0;                      // points that wait for the tap on Obj_Result; 0: it isn't shown
    bool showsChances = false;
};
