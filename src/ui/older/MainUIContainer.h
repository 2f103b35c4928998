// The older main screen: the player's state, and the switches for fighting by oneself. It stands in the menu of the
// older windows.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Button_CastleWarp;
class CastleTopUICon;
class Image;
class LeftTabUIContainer;
class PC;
class RectTransform;
class SliderMoveEff;
class Text;
class Toggle;
class TopQuickMenuCon;
class TopSimpleInfoContainer;
class TrainingCaveUI;
class WaitAndFadeInOut_CanvasGroup;

class MainUIContainer : public Component {
public:
    void StartMainUI();
    void ShowStatus(); // all of the player's state

    // --- The state
    void SetLv();
    void SetCoin();
    void SetRuby();
    void SetMileage();
    void SetDangun();
    void SetHp();
    void SetMp();
    void SetExp(bool bLevelup = false);
    void SetInvenWeight(); // by weight or by places, whichever is fuller
    static Color GetWeightColor(float fPer);
    static Color GetTendencyColor(int tendency, bool pkMode); // of names
    void SetTendency();
    void SetTopUI(const Ref<SceneObject>& objParent, bool bMileage); // lends the bar with the money
    void StartFadeIn(const Ref<Text>& _text);

    // --- Fighting other players
    void ClickPkMode();
    bool CheckPkCool(); // says when it can't be switched off yet
    void PkCool();
    void SetPkModeBtn(bool bStart = false);
    void SetSettingResult(bool bStart = false);

    // --- The mount
    void SetHorseRideBtnSprite();
    void SetHorse(uint32_t unique);
    void HorseCool();

    // --- Fighting by itself
    void ClickAttack();
    void ClickAuto();
    void ClickItemPickUp();
    void ReleaseButton(bool bRel = false);
    void ReleasePickUpButton(bool bRel = false);
    void ReleaseAuto();
    void ReleaseAllToggle();
    void SetButton_ExileMap(bool bExile); // where nothing goes by itself

    // --- Potions, and what was lost by dying
    void SetMainPotion();
    void SetMainPotionCnt();
    void ClickTopHp();
    void ClickTopMp();
    void SetRestoreBtn();
    void ClickRestoreBtn();
    void OpenRestoreUI();
    void SetTopQuickMenuCon(const Ref<PC>& target); // the menu on another player

    Ref<Text> Text_Lv, Text_Cash, Text_Coin, Text_Mileage, Text_Hp, Text_Mp, Text_Inven, Text_DangunBuff, Text_Menu,
        Text_Main_Skill, Text_PortionCnt_Hp, Text_PortionCnt_Mp;
    Ref<Image> Hp_Fill, Mp_Fill, Inven_Fill, Image_Menu, Image_Auto, Image_Job, Image_Horse, Image_PkMode,
        Image_Portion_HP, Image_Portion_MP;
    Ref<SliderMoveEff> Slider_Exp;
    Ref<Toggle> Button_Type2_Auto, Button_Type2_Attack, Button_Type2_PickUp;
    Ref<SceneObject> TopUI_SaveMode, Image_MileageBg, Image_ActiveToggle, Image_AttackToggle, Image_PkModeActive,
        Image_Selected_TopHp, Image_Selected_TopMp, Button_Restore, Text_GM_InvisibleMode;
    Ref<SceneObject> Button_PkMode, Button_Cash, Text_PKMap, Text_QuestMove;
    Ref<WaitAndFadeInOut_CanvasGroup> Text_MapName; // of a map that was just entered
    Ref<CastleTopUICon> CastleTopUICon_;
    Ref<::Button_CastleWarp> Button_CastleWarp;
    Ref<TopSimpleInfoContainer> TopSimpleInfoContainer_;
    Ref<TopQuickMenuCon> TopQuickMenuCon_;
    Ref<LeftTabUIContainer> LeftTabUIContainer_;
    Ref<TrainingCaveUI> trainingCaveUI;
    Ref<RectTransform> CoinCashCon;
    Ref<Image> Image_Pk_Cool;    // filled while a fight with other players cools down
    Ref<Image> Image_Horse_Cool; // filled until the mount can be used again

    MainUIContainer() : Component(Steps::None) {}

private:
    Routine FadeIn(Ref<Text> text);
    void SetJobIcon(bool isAttacking);
    void OpenQuickSettings(const char* key);

    bool isStarted = false;
    RunningRoutine fade;
};
PC& OwnPlayer();
