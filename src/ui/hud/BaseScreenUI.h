// The main screen: what the player sees all the time. It isn't updated every frame, but when the player enters a map,
// when packets arrive, and when he moves, fights or presses its buttons.
//
// Its parts are declared under screen/, each with its buttons, texts and operations: PotionButtons, MainMenu,
// SiegePanel. This class joins them and holds the panels and a few small controls.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "ui/framework/UICon.h"
#include "ui/hud/screen/ActionButtons.h"
#include "ui/hud/screen/CastleTaking.h"
#include "ui/hud/screen/CharacterCorner.h"
#include "ui/hud/screen/ContentOffers.h"
#include "ui/hud/screen/EntranceButtons.h"
#include "ui/hud/screen/FreeForAll.h"
#include "ui/hud/screen/GoodsBar.h"
#include "ui/hud/screen/ItemActions.h"
#include "ui/hud/screen/LevelBar.h"
#include "ui/hud/screen/MainMenu.h"
#include "ui/hud/screen/PotionButtons.h"
#include "ui/hud/screen/SiegePanel.h"
#include "ui/hud/screen/TargetHunt.h"
#include "ui/hud/screen/TestSwitches.h"
#include "ui/hud/screen/UnderMouse.h"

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

class BaseScreenUI : public UICon,
                     public GoodsBar,
                     public PotionButtons,
                     public ItemActions,
                     public ActionButtons,
                     public MainMenu,
                     public ContentOffers,
                     public LevelBar,
                     public CharacterCorner,
                     public TestSwitches,
                     public UnderMouse,
                     public TargetHunt,
                     public SiegePanel,
                     public CastleTaking,
                     public FreeForAll,
                     public EntranceButtons {
public:
    // --- Entering the game and maps (BaseScreenUI.cpp)
    void UIInit_FirstTimeOnly();    // called after the first map that a character enters; see OnFirstMap
    void Init(const Vector2& tile); // called on every map; tile: where the player's character is
    void SetTutorial();             // starts the tutorial of the main quest from its first step
    bool IOS_Review_Check();        // true while a store reviews the client; some things are hidden then
    void UpdateBaseScreenUI();      // refreshes the shortcuts and stats
    // Shows the bar without a lost skill; skills of awakenings keep their places there.
    void OnSkillRemove(int skillIndex, bool isOfAwakening);
    void ShowMapName(const std::string& name); // shows the name for a moment, unless it was shown last

    // --- Combat power (BaseScreenUI_Power.cpp)
    // Shows how the power changes, counting from one value to the other.
    void ActivePowerOn(int64_t before, int64_t now);
    static void CoverPower();       // a window opens over the place: what changes from now on has to wait
    static void TellWaitingPower(); // shows all that have waited, as one
    // Shows how a part of the power has changed, such as that of guardians, if a change has waited that
    // TellWaitingPower couldn't show, since the whole is what it was.
    static void TellPartOfPower(int64_t before, int64_t now);

    // --- Small controls (BaseScreenUI_Controls.cpp)
    void ClickMinmapOpen();
    // Opens the minimap, unless the player has closed it himself; or closes it, such as on a map that has none.
    void ActiveControlMiniMap(bool bOpen);
    // These show or hide an icon as the define table wants it: that of the level, of the meridians, of the guardians.
    void MyeonghoActive();
    void GyeongmaekActive();
    void SuhoActive();
    void RequestActive(); // only hides its icon
    // The button for buying back what was lost with a death is shown by Game().restore. When something was lost or has
    // come back (Refresh::Losses), InitRestoreBtn sets that, too.
    void SetRestoreBtn();
    void InitRestoreBtn();
    void CashStroeClick();
    void SetAutoBattleRange(uint32_t range);
    void InitAutoBattleRangeUI(); // shows the range that is set
    void AutoBattleRangeClick();
    void SaveModeClick();
    void ConditionUIOff();              // closes the panel of awakenings
    void OnAwakeSuccess(int awakening); // tells the panel of awakenings, if it is open; 0: one has ended
    void SetCurSelectJobEff();          // marks the awakening that is in use, in its panel
    void ClickHorseButton();
    void ClickSoulFireButton();
    void SoulFireOnOff(bool on); // shows whether it burns
    void UpdateSoulFire();
    void SetSpecialCoin(int itemIndex);      // shows in the third place for money how many of this item the player has
    void SetSpecialCoin(enum_CoinType type); // the same for tokens
    // Shows the sign for being invisible, and makes the player's own character pale.
    void InvisibleMode(bool bInvisible);
    void SetAutoDecompActivation(bool on); // shows the sign that loot is taken apart automatically
    void SimpleStatUpdate();

    // --- Panels
    Ref<MiniMap> MiniMap_;
    Ref<UICon_Minimap> _UICon_Minimap;
    Ref<BSUI_TimeOut> BSUI_TimeOut_;
    Ref<BSUI_DugeonInfo> BSUI_DugeonInfo_;
    Ref<BSUI_TrainingInfo> bSUI_TrainingInfo;
    Ref<Quest_TimeLimit> Queste_TimeLimit; // the time limit of quests, and of maps that end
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
    Ref<MsgMover> _MsgMover; // this one and the next lie over all windows
    Ref<StatMessage_Management> statMessage_Management;
    Ref<BaseScreenKeyGuide> KeyGuide;             // only on the desktop; can be null
    Ref<Image> Image_Blind;                       // darkens the field while the player is blinded
    Dictionary<Ref<SceneObject>, int> dic_UiObjs; // locked controls, and the main quest that unlocks each of them

    // --- Small controls
    Ref<SceneObject> Button_MiniMap, Image_MiniMap, Go_Level;
    Ref<Animation> Anim_MiniMap, Anim_Power;
    Ref<RectTransform> rect_MiniMapCon;
    Ref<SceneObject> Obj_CurrentPower, _SoulFire_UIEff;
    Ref<Text> Text_CurrentPower, Text_UpDownValue, _SoulFireText;
    Ref<Image> _SoulFireButtonImage;
    Ref<CoolTimeImage> _HorseButtonCool;
    // Whether the player wants to see the minimap, and whether it is open.
    bool bMySelectOpen = true, bMiniMapActive = true;
    // In seconds: how long the combat power counts to its new value, and the wait before that.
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

// Registers what a part of the screen does for each character, after the first map that he enters. No part may need
// that another one has done so before.
int OnFirstMap(void (*begin)(BaseScreenUI& screen));

Ref<BaseScreenUI> MainScreen(); // null while there is no main screen
// A part of the main screen, such as OnScreen(&BaseScreenUI::MiniMap_); null while there is no main screen.
template <typename Owner, typename Part>
Ref<Part> OnScreen(Ref<Part> Owner::*part) {
    const Ref<BaseScreenUI> screen = MainScreen();
    return screen ? (*screen).*part : nullptr;
}
