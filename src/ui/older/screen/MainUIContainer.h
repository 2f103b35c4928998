// The older main screen: the player's state, and the switches for fighting by oneself. It stands in the menu of the
// older windows and shows what the newer screen knows; the presses go there too.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Button_CastleWarp;
class CastleTopUICon;
class Clickable;
class Image;
class PC;
class SliderMoveEff;
class Text;
class Toggle;
class TopQuickMenuCon;
class TopSimpleInfoContainer;
class TrainingCaveUI;

class MainUIContainer : public Component {
public:
    void StartMainUI(); // once the player is in the field
    void ShowStatus();  // all of the player's state
    void FollowStatus(bool on);

    // --- The state
    void SetLv();
    void SetCoin();
    void SetRuby();
    void SetMileage();
    void ShowMoney(); // all three
    void SetDangun();
    void SetHp();
    void SetMp();
    void SetExp();
    void SetInvenWeight();                  // by weight or by places, whichever is fuller
    enum class Load { Light, Heavy, Most }; // of the bag
    static Load LoadOf(float part);
    static Color GetWeightColor(float fPer);
    static Color GetTendencyColor(int grade);                        // of a standing: one of the PkGrades
    void SetTopUI(const Ref<SceneObject>& objParent, bool bMileage); // lends the bar with the money
    void ClickMoney();                                               // lists all balances, or closes the list

    // --- Fighting other players
    void ClickPkMode();
    bool CheckPkCool(); // says when it can't be switched off yet
    void SetPkModeBtn();

    // --- The mount
    void SetHorseRideBtnSprite();
    void HorseCool();

    // --- Fighting by itself
    void ClickAttack();
    void ClickAuto();
    void ClickItemPickUp();
    void ReleaseAuto();
    void ShowSwitches();

    // --- Potions, and what was lost by dying
    void SetMainPotion();
    void SetMainPotionCnt();
    void ClickTopHp();
    void ClickTopMp();
    void OpenRestoreUI();
    void ClickMenuNotice();                                // what was told before
    void SetTopQuickMenuCon(const Ref<Clickable>& target); // the menu on another player, if it is one

    Ref<Text> Text_Lv, Text_Cash, Text_Coin, Text_Mileage, Text_Hp, Text_Mp, Text_Inven, Text_DangunBuff,
        Text_Main_Skill, Text_PortionCnt_Hp, Text_PortionCnt_Mp;
    Ref<Image> Hp_Fill, Mp_Fill, Inven_Fill, Image_Menu, Image_Auto, Image_Job, Image_Horse, Image_PkMode,
        Image_Portion_HP, Image_Portion_MP;
    Ref<SliderMoveEff> Slider_Exp;
    Ref<Toggle> Button_Type2_Auto, Button_Type2_Attack, Button_Type2_PickUp;
    Ref<SceneObject> TopUI_SaveMode, Image_MileageBg, Image_ActiveToggle, Image_AttackToggle, Image_PkModeActive,
        Image_Selected_TopHp, Image_Selected_TopMp, Button_PkMode;
    Ref<CastleTopUICon> CastleTopUICon_;
    Ref<::Button_CastleWarp> Button_CastleWarp;
    Ref<TopSimpleInfoContainer> TopSimpleInfoContainer_;
    Ref<TopQuickMenuCon> TopQuickMenuCon_;
    Ref<TrainingCaveUI> trainingCaveUI;
    Ref<SceneObject> bujeogTrailObj; // runs around the effects while a talisman works
    Ref<Image> Image_Pk_Cool;        // filled while a fight with other players cools down
    Ref<Image> Image_Horse_Cool;     // filled until the mount can be used again

    MainUIContainer() : Component(Steps::None) {}

private:
    void OpenQuickSettings(const char* key);

    float shownExp = -1;
    float pkCool = 0, rideCool = 0; // ends of what the pictures show
};
