// The older main screen: the player's state, and switches for what the character does automatically. It is a part of
// the menu of the older windows. It shows what the newer screen knows, and passes presses on to it.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/ui/Tween.h"

class Button_CastleWarp;
class CastleTopUICon;
class Image;
class PC;
class SliderMoveEff;
class Text;
class Toggle;
class TopQuickMenuCon;
class TopSimpleInfoContainer;
class TrainingCaveUI;
enum class BagLoad;

class MainUIContainer : public Component {
public:
    void StartMainUI(); // called once the player is in the field
    void ShowStatus();  // all of the player's state
    // Calls ShowStatus again and again while the menu is open. So whoever changes the state needn't tell it.
    void FollowStatus(bool on);
    static void ShowMoneyAtOnce(); // when other windows do

    static BagLoad LoadOf(float part); // how full the bag is
    static Color GetWeightColor(float fPer);
    static Color GetTendencyColor(int grade); // grade: one of the PkGrades

    // Lends the bar with the player's money to another window, with or without its mileage. Windows use LendTopBar.
    void SetTopUI(const Ref<SceneObject>& objParent, bool bMileage);
    void SetTopQuickMenuCon(const Ref<PC>& target); // shows the menu on another player; hides it for an enemy or none
    bool CheckPkCool(); // false while the mode for fighting players can't be switched off yet; a toast tells so
    void ReleaseAuto(); // ends automatic hunting

    // Lets the text of that name on this screen appear after a second, stay for a moment and vanish. If another one is
    // on its way, that stays as it is.
    void StartFadeIn(const std::string& name);

    // --- Its buttons
    void ClickMoney();  // opens the list of all currencies, or closes it
    void ClickPkMode(); // switches the mode for fighting other players
    void ClickAttack(); // this and the next two turn a switch of the newer screen
    void ClickAuto();
    void ClickItemPickUp();
    void ClickTopHp(); // both open the quick settings, where potions have their thresholds
    void ClickTopMp();
    void ClickRestoreBtn(); // opens the window that brings back what was lost by dying, unless the server has closed it
    void OpenRestoreUI();   // opens it in any case
    void ClickMenuNotice(); // opens the list of earlier announcements

    Ref<Text> Text_Lv, Text_Cash, Text_Coin, Text_Mileage, Text_Hp, Text_Mp, Text_Inven, Text_DangunBuff,
        Text_Main_Skill, Text_PKMap, Text_PortionCnt_Hp, Text_PortionCnt_Mp;
    Ref<Image> Hp_Fill, Mp_Fill, Inven_Fill, Image_Menu, Image_Auto, Image_Job, Image_Horse, Image_PkMode,
        Image_Portion_HP, Image_Portion_MP;
    Ref<SliderMoveEff> Slider_Exp;
    Ref<Toggle> Button_Type2_Auto, Button_Type2_Attack, Button_Type2_PickUp;
    Ref<SceneObject> TopUI_SaveMode, Image_MileageBg, Image_ActiveToggle, Image_AttackToggle, Image_PkModeActive,
        Image_Selected_TopHp, Image_Selected_TopMp, Button_PkMode, Button_Cash, Button_Restore;
    Ref<CastleTopUICon> CastleTopUICon_;
    Ref<::Button_CastleWarp> Button_CastleWarp;
    Ref<TopSimpleInfoContainer> TopSimpleInfoContainer_;
    Ref<TopQuickMenuCon> TopQuickMenuCon_;
    Ref<TrainingCaveUI> trainingCaveUI;
    Ref<SceneObject> bujeogTrailObj; // a light around the buffs, which runs while a talisman is in effect
    Ref<Image> Image_Pk_Cool;        // empties until the player can leave the mode for fighting other players
    Ref<Image> Image_Horse_Cool;     // empties until the player can ride again

    MainUIContainer() : Component(Steps::None) {}

private:
    // --- What ShowStatus shows
    void SetLv();
    void ShowMoney(); // coins, diamonds and mileage
    void SetCoin();
    void SetRuby();
    void SetMileage();
    void SetDangun();
    void SetHp();
    void SetMp();
    void SetExp();
    void SetInvenWeight(); // the weight or the number of items, whichever is closer to its limit
    void SetPkModeBtn();
    void SetRestoreBtn(); // only for who has lost something
    void SetHorseRideBtnSprite();
    void HorseCool();
    void ShowSwitches();  // for fighting automatically
    void SetMainPotion(); // the chosen potions, and how many the player has
    void SetMainPotionCnt();

    void OpenQuickSettings(const char* key);
    void HideClosedSwitches(); // those that the story hasn't opened yet, or that exiles can't use
    void ShowWeapon(bool isAttacking);

    Tween fading; // of StartFadeIn

    // What the bar and the two pictures of cool-downs show. Empty: they have to be set anew.
    std::optional<float> shownExp;         // the part of the level
    std::optional<float> pkCool, rideCool; // when the cool-down ends
};
