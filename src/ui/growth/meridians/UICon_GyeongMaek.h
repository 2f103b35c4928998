// The meridians: chains of points that tries open at random. So many tries can be made until a meridian is reset.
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
    static std::string SetMainTab(int type); // the names of tabs
    static std::string SetSubTab(int type, int subtype);
    static int FindIndex(int iMaintab, int iSubTab); // the meridian's place in the player's record
    void FindGyeongMaekPrefab();                     // its picture, and what its points give
    void SetGyeongMaekText();
    void UpdateUI();              // all below the picture
    void GoodsUpdate();           // what the player has to pay with
    void GyeongMaekInfoUpdate();  // the count of tries, and the buttons
    void ButtonUpdate();          // all that the buttons show: what they do and cost, or why there is no try
    void CurGrade();              // names the last open point
    void GyeongMaekPercentage();  // opens the chances or closes them
    void MarkOption(int point);   // it has opened
    void ActiveBtn(bool bActive); // a reset and other tabs have to wait while points light up

    // --- Tries and resets (UICon_GyeongMaek_Tries.cpp)
    void ClickOneTry() { GyeongMaekFiveTry(false); }
    void ClickFiveTry() { GyeongMaekFiveTry(true); }
    void GyeongMaekFiveTry(bool bFiveCheck); // one, or as many as the button for five has; paid together
    void GyeongMaekReset();
    void FirstReward(int iRewardIndex); // tells of the skill that a point has brought
    void SetPrefab();                   // the server's list has come
    void ReceiveGyeongMaekReset();
    // A try has opened so many points. With the older screen they light up after a tap, otherwise by themselves.
    void GyeongMaekWait(int iOpenCount);
    void GyeongMaekResult(); // the tap

    List<Ref<SceneObject>> _MainTab, _MainTabSelected, _SubTab, _SubTabSelected;
    List<Ref<Text>> _Text_MainTab, _Text_SubTab;
    Ref<GyeongMaekIconCtrl> MainGyeongmaek;
    List<Ref<Gyeongmaek_Pos>> Gyeongmaek_Pos_; // by meridian
    List<Ref<ListItem_GyeongMaekOption>> OptionTextList;
    List<Ref<Image>> Image_Goods;
    Ref<Text> Text_Held, Text_OnePrice, Text_FivePrice, Text_ResetPrice, Text_OneTry, Text_FiveTry, Text_TryCount,
        Text_Name, Text_Grade, Text_Condition;
    List<Ref<Text>> Text_Percentage;
    Ref<Image> Button_OneTry, Button_FiveTry, Button_Reset, Image_ResetGoods;
    Ref<SceneObject> Obj_Percentage, Obj_Condition, Obj_SynthesisBonus, Obj_Result;
    Ref<Text> Text_Result;
    Ref<SceneObject> Obj_ResetLock;
    List<Ref<SceneObject>> Obj_Price; // of both buttons

    bool AllOpen = false;    // every point of the shown one
    bool bAnimCheck = false; // points are lighting up

private:
    std::shared_ptr<GyeongMaekData> Shown() const;
    const _TextData_GyeongMaekEnchantInfo* BaseRow() const;
    bool IsShownTab(int main, int sub) const { return main == iMainTap && sub == iSubTab; }
    List<const _TextData_GyeongMaekEnchantInfo*> ShownTries() const; // in their order
    enum_CostType TryCurrency() const;
    bool HasTry() const { return !AllOpen && iChallengeCount < iMaxCount; }
    void SetShowCoins(enum_CostType right);
    void NameTries();                 // and their prices
    List<int> iReinGoods() const;     // the price of each try, in their order
    int iRemainCount() const;         // of the button for five, which has fewer in the end
    int64_t PriceOf(int tries) const; // the next ones, together
    int64_t i64Goods() const;         // what the player has to pay with
    int64_t iFiveReinGood() const { return PriceOf(iRemainCount()); }
    struct Price {
        enum_CostType Currency; // Null: it can't be reset
        int Amount;
    };
    Price ResetPrice() const;
    bool CanReset() const; // else it says what is missing
    void AskAgain(bool confirm);
    void SendReset(bool confirm);
    const _TextData_GyeongMaekInfo* FindClosed() const; // waits for something that the player hasn't got; null: none
    void BGSetting(bool bActive, const std::string& text);

    int iMainTap = -1, iSubTab = -1;
    int iChallengeCount = 0, iMaxCount = 10; // tries since the last reset, and how many there can be
    int iWaitCount = 0;                      // points that wait for the tap
};
