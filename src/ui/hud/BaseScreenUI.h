// The main screen: what the player sees all the time. It has no steps of its own; entering a map, packets, the player's
// control and its own buttons drive it.
//
// Its parts are declared under screen/, each with its buttons, texts and operations: PotionButtons, MainMenu,
// SiegePanel. This class joins them and holds the panels and a few small controls.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "ui/framework/UICon.h"
#include "ui/hud/screen/ActionButtons.h"
#include "ui/hud/screen/CharacterCorner.h"
#include "ui/hud/screen/ContentOffers.h"
#include "ui/hud/screen/EntranceButtons.h"
#include "ui/hud/screen/GoodsBar.h"
#include "ui/hud/screen/ItemActions.h"
#include "ui/hud/screen/LevelBar.h"
#include "ui/hud/screen/MainMenu.h"
#include "ui/hud/screen/PotionButtons.h"
#include "ui/hud/screen/SiegePanel.h"
#include "ui/hud/screen/TargetHunt.h"

class Animation;
class BSUI_DugeonInfo;
class BSUI_TimeOut;
class BSUI_TrainingInfo;
class BadgeManager_New;
class BaseScreenCon_Awake;
class BaseScreenKeyGuide;
class BuffInfoManager;
class Castle_FindPath;
class CoolTimeImage;
class Image;
class Interact_Button_ManageMent;
class LevelUpUIEffect;
class MiniChattingUIContainer;
class MiniMap;
class MsgMover;
class Npc_Reserch;
class PartyTabUIContainer;
class QuestTapCon;
class Quest_TimeLimit;
class QuickSlotUIContainer;
class RectTransform;
class SimpleStatInfo;
class StatMessage_Management;
class SystemInfoManager;
class Text;
class UICon_Minimap;
class WaitAndFadeInOut_CanvasGroup;
enum class enum_CoinType : int32_t;

// An entry of the menu that doesn't work on the world server.
struct WorldDisableObjInfo {
    enum_UICon uicon{};
    Ref<Button> button;
    Ref<Image> image;
};

class BaseScreenUI : public UICon,
                     public GoodsBar,
                     public PotionButtons,
                     public ItemActions,
                     public ActionButtons,
                     public MainMenu,
                     public ContentOffers,
                     public LevelBar,
                     public CharacterCorner,
                     public TargetHunt,
                     public SiegePanel,
                     public EntranceButtons {
public:
    // --- Its life (BaseScreenUI.cpp)
    void UIInit_FirstTimeOnly();    // after the first map that a character enters
    void Init(const Vector2& tile); // on every map: the own character stands there
    void InitAutoBattleRangeUI();
    void VillageCheck_BuffAuto();                           // takes over the setting for buffs in villages
    void SetTutorial();                                     // the tutorial of the main quest begins anew
    bool IOS_Review_Check();                                // a store looks at the client, which hides some things
    void UpdateBaseScreenUI();                              // shortcuts and stats
    void OnSkillRemove(int skillIndex, bool isOfAwakening); // those of awakenings keep their places on the bar
    void ShowMapName(const std::string& name);              // for a moment, unless it was the last one

    // --- Combat power (BaseScreenUI_Power.cpp)
    void ActivePowerOn(int64_t before, int64_t now); // it counts from the one to the other

    // --- Small controls (BaseScreenUI_Controls.cpp)
    void ClickMinmapOpen();
    void ActiveControlMiniMap(bool bOpen); // true on entering a map
    void MyeonghoActive();                 // shows the level where designers want it; the next three: other icons
    void GyeongmaekActive();
    void RequestActive();
    void SuhoActive();
    void SetRestoreBtn();  // from Game().restore
    void InitRestoreBtn(); // from the losses that can be bought back
    void CashStroeClick();
    void SetAutoBattleRange(uint32_t range);
    void AutoBattleRangeClick();
    void SaveModeClick();
    void ConditionUIOff();        // closes the panel of awakenings
    void OnAwakeSuccess(int job); // of its panel of awakenings, if that is shown; 0: none is in use
    void SetCurSelectJobEff();
    void ClickHorseButton();
    void ClickSoulFireButton();
    void SoulFireOnOff(bool on);
    void UpdateSoulFire();
    void SetSpecialCoin(int itemIndex);                               // counts that item in the third place for money
    void SetSpecialCoin(enum_CoinType type);                          // or that coin of the hunt
    Ref<SceneObject> GetParentCanvas(const Ref<SceneObject>& object); // above it, not on it; may be none
    void ChangeLayer(const Ref<SceneObject>& object, int layer);
    void ChangeSortingLayer(const Ref<SceneObject>& object, const std::string& layer);
    void InvisibleMode(bool bInvisible);   // the sign for it; the player sees himself pale
    void SetAutoDecompActivation(bool on); // the sign that loot is dismantled
    void SimpleStatUpdate();

    // --- Panels
    Ref<MiniMap> MiniMap_;
    Ref<UICon_Minimap> _UICon_Minimap;
    Ref<BSUI_TimeOut> BSUI_TimeOut_;
    Ref<BSUI_DugeonInfo> BSUI_DugeonInfo_;
    Ref<BSUI_TrainingInfo> bSUI_TrainingInfo;
    Ref<Quest_TimeLimit> Queste_TimeLimit; // of quests, and of maps that end
    Ref<QuestTapCon> questTapCon;
    Ref<PartyTabUIContainer> PartyTabUIContainer_;
    Ref<MiniChattingUIContainer> MiniChattingUIContainer_;
    Ref<SimpleStatInfo> simpleStatInfo;
    Ref<QuickSlotUIContainer> QuickSlotUIContainer_;
    Ref<BuffInfoManager> BuffInfoManager_;
    Ref<SystemInfoManager> SystemInfoManager_;
    Ref<BadgeManager_New> BadgeManager;
    Ref<Npc_Reserch> Npc_Reserch_;
    Ref<BaseScreenCon_Awake> _baseScreenCon_Awake;
    Ref<Castle_FindPath> castle_FindPath;
    Ref<Interact_Button_ManageMent> Interact_Button_ManageMent_;
    Ref<LevelUpUIEffect> _LevelUpUIEffect;
    Ref<WaitAndFadeInOut_CanvasGroup> _Text_MapName;
    Ref<MsgMover> _MsgMover; // these two lie over all windows
    Ref<StatMessage_Management> statMessage_Management;
    Ref<BaseScreenKeyGuide> KeyGuide;               // of the desktop client; may be missing
    Ref<Image> Image_Blind;                         // covers the field of who is blinded
    Dictionary<Ref<SceneObject>, int> dic_UiObjs;   // what is locked, until which main quest
    List<WorldDisableObjInfo> WorldDisableObjInfos; // what doesn't work on the world server

    // --- Small controls
    Ref<SceneObject> Button_MiniMap, Image_MiniMap, Go_Level;
    Ref<Animation> Anim_MiniMap, Anim_Power;
    Ref<RectTransform> rect_MiniMapCon;
    Ref<SceneObject> Obj_CurrentPower, _SoulFire_UIEff;
    Ref<Text> Text_CurrentPower, Text_UpDownValue, _SoulFireText;
    Ref<Image> _SoulFireButtonImage;
    Ref<CoolTimeImage> _HorseButtonCool;
    bool bMySelectOpen = true, bMiniMapActive = true; // the player wants the minimap; it is open
    float Time_NumberAnim = 0.5f, Time_NumberAnimDelay = 0.7f;
    Vector3 currentPowerEffPos{0, -50, 0};

protected:
    void Created() override;
    BaseScreenUI& Screen() override { return *this; }

private:
    void ShowMiniMap(bool open);
    Routine DelayNumberAnimation(int64_t before, int64_t now);

    RunningRoutine numberAnimation;
};

Ref<BaseScreenUI> MainScreen(); // none before there is one
// A part of it, such as OnScreen(&BaseScreenUI::MiniMap_); none before there is a main screen.
template <typename Owner, typename Part>
Ref<Part> OnScreen(Ref<Part> Owner::*part) {
    const Ref<BaseScreenUI> screen = MainScreen();
    return screen ? (*screen).*part : nullptr;
}
