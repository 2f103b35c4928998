// The main screen of the game.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class AutoManager;
class BuffInfoManager;
class Clickable;
class CoolTimeImage;
class Image;
class Interact_Button_ManageMent;
class LevelUpUIEffect;
class MiniMap;
class NPC;
class PartyTabUIContainer;
class QuestTapCon;
class QuickSlotUIContainer;
class QuickSlotUIContainer_Skill;
class SimpleStatInfo;
class Text;
class Toggle;
class UICon_Minimap;
enum class Siege_State : int32_t;
enum class StatType2914K : int32_t;

class BaseScreenUI : public Component {
public:
    // --- The goods bar goes into a full window and comes back
    void TakeGoodsCon(const Ref<SceneObject>& parent, float scale);
    void GiveBackGoodsCon();
    void ConditionUIOff();
    void ActivePowerOn(int64_t before, int64_t now);
    void Click_MainMenu();
    void SetMainPotionCnt();
    void SimpleStatUpdate();
    void InvenWeight_DisPlay();
    void OnWorldServerUIBlock(bool isWorldServer);
    Dictionary<Ref<SceneObject>, int> dic_UiObjs; // what is locked, until which main quest

    // --- What entering a map sets
    void Init(const Vector2& tile);
    void SetLevel(int level);
    void SoulFireOnOff(bool on);
    void CastleDday(bool on);
    void WorldCastleDday(bool on);
    void SetOfflinemodeBtn(bool on);
    void ActiveControlMiniMap(bool on);
    void ShowMapName(const std::string& name); // fades in and out, unless it is shown already
    void SiegeSignboard_Display(const Ref<NPC>& signboard);
    void ClickPKProcess(bool on);
    void ClickAuto(bool on);
    void OnAwakeSuccess(int job); // of its panel of awakenings, if that is shown; 0: none is in use
    void SetCurSelectJobEff();
    void SetAutoDecompActivation(bool on); // the sign that loot is dismantled
    void StartAutoQuestGuage_BaseScreenUI(std::function<void()> action);

    // --- What fights, moves and deaths change
    void ClickPK();                                      // presses the button of player killing
    void OffLineModeOnOff(const Ref<Clickable>& target); // shows its button when that can be hunted offline
    void PkCool(uint32_t ms, uint32_t originMs);         // of player killing
    void GetOfflinemodeRemainSecResult(uint32_t seconds);
    void SetUI_PCMoveType();
    void ReleaseAllToggle();
    void InitRestoreBtn(); // from what can be restored
    void SetRestoreBtn();
    void EquipAndUse(uint64_t unique);
    void OnSkillRemove(int skill, int awakening);              // takes a lost skill out of the shortcuts, too
    void SetShowCoin(enum_CostType right, enum_CostType left); // what the two places for money show

    // --- What answers about money, items and growth change
    void SetCoin();     // draws both places for money anew
    void ReleaseCoin(); // "0" on the left when there are no diamonds
    void SetMainPotion();
    void UseHpPotion(int index); // an item was used
    void UseMpPotion(int index);
    void SetExp(StatType2914K type, bool withEffect, bool failed);
    void LevelUp();                 // the glow of its gauge
    bool isChangeEquipment = false; // the power is shown after the last answer of the change
    Ref<SceneObject> _SurveyBtn;
    Ref<LevelUpUIEffect> _LevelUpUIEffect;

    // --- The action buttons follow the player's control, and tell it what is switched on
    // (BaseScreenUI_ActionButtons.cpp)
    void ClickAttackButton();
    void ClickItemPickUp();
    void ClickLifeActionButton();
    void AutoChanged();           // the player has switched automatic hunting
    void ReleaseButton(bool bOn); // attack
    bool AttackButtonStatus();
    void ReleasePickUpButton(bool bOn);
    bool PickUpButtonStatus();
    void ReleaseLifeActionButton(int type, bool bOn); // ItemDetailType of the tool
    bool LifeActionButtonStatus();
    void TogglePosChange(bool bLifeAction); // brings the life-action button in, or takes it away
    void AvailableTileCheck(int type);      // the button for the kind of tile beside the character
    void ClickEffect_On();                  // where the player touches

    void ClickAutoQuest();
    void StopAutoQuest();
    void SetPotionEffectLayer(const Ref<SceneObject>& ParentTr);

    void SiegeSignboard_Active(bool bActive);
    bool IsTargetHuntVaild(int npcIndex); // it is hunted now

    Siege_State Base_SiegeState{};
    Ref<QuickSlotUIContainer> QuickSlotUIContainer_;
    Ref<QuickSlotUIContainer_Skill> QuickSlotUIContainer_Skill_;
    Ref<QuestTapCon> questTapCon;
    Ref<PartyTabUIContainer> PartyTabUIContainer_;
    Ref<SimpleStatInfo> simpleStatInfo;
    Ref<Toggle> Toggle_Auto, Toggle_Attack, Toggle_LifeAction, Button_Type2_PickUp;
    Ref<Text> Text_AutoBattle;
    Ref<Text> Text_DestPos; // the own tile
    Ref<CoolTimeImage> _HorseButtonCool;
    Ref<AutoManager> AutoManager_;
    Ref<MiniMap> MiniMap_;
    Ref<UICon_Minimap> _UICon_Minimap;
    Ref<BuffInfoManager> BuffInfoManager_;
    Ref<Interact_Button_ManageMent> Interact_Button_ManageMent_;
    Ref<Image> Image_Blind;                                                // covers the field of who is blinded
    Ref<SceneObject> UI_SaveMode_TopUI_LeftCon, TopUI_Left_SaveModeParent; // the upper left block and its own place

private:
    void ShowAutoBattle(bool on);
    void StopAutoBattle();
};
