// The manager of the newer windows: opens, stacks and closes them, and locks what the player may press. It lives as
// long as the client. What windows need beside that is declared by topic and joined here, so that all of it can be
// reached by UIManager::instance:
//
//     dialogs/    windows that are opened with what they ask or show: questions, prices, rewards, dungeons and the like
//     looks/      sprites, and how prices are written
//
// and frames around what is chosen, the chat, the screen's modes, what the story has unlocked, the camera, the way to
// NPCs and through their talk, and the developers' panels.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "ui/framework/CameraActions.h"
#include "ui/framework/ChatLines.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/DeveloperPanels.h"
#include "ui/framework/ScreenModes.h"
#include "ui/framework/SelectionFrames.h"
#include "ui/framework/StoryLocks.h"
#include "ui/framework/dialogs/ConnectionDialogs.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/dialogs/DungeonDialogs.h"
#include "ui/framework/dialogs/GrowthDialogs.h"
#include "ui/framework/dialogs/ItemDialogs.h"
#include "ui/framework/dialogs/QuestDialogs.h"
#include "ui/framework/dialogs/RewardDialogs.h"
#include "ui/framework/looks/Prices.h"
#include "ui/framework/looks/UISprites.h"
#include "ui/npc/NpcTalk.h"
#include "ui/npc/WayArrow.h"

class BadgeManager_New;
class BaseScreenUI;
class CanvasGroup;
class ItemLiveData_New;
class SimpleAlarmManager;
class SimpleNamingCon;
class UICon;
class UILoadingControler;
class UISoundManager;

enum class SettingArray : int32_t;
enum class enum_CostType : int32_t;

class UIManager : public Component,
                  public Dialogs,
                  public ConnectionDialogs,
                  public ItemDialogs,
                  public QuestDialogs,
                  public GrowthDialogs,
                  public DungeonDialogs,
                  public RewardDialogs,
                  public UISprites,
                  public Prices,
                  public SelectionFrames,
                  public ChatLines,
                  public ScreenModes,
                  public StoryLocks,
                  public CameraActions,
                  public NpcTalk,
                  public WayArrow,
                  public DeveloperPanels {
public:
    static Ref<UIManager> instance;

    // --- Opening windows. Each opener returns at once; the window opens some frames later.
    void UIOpen(enum_UICon uicon, Delegate_AfterUIOpen Dele_AfterUIOpen = nullptr);
    void UIOpen(enum_UICon uicon, int index); // what the window is about: see UIManager_Opening.cpp
    // Called once, when that window has opened next, whoever opens it.
    void UIOpen_AddEvent(enum_UICon uicon, Delegate_AfterUIOpen Dele_AfterUIOpen);
    // The unique is that of the NPC in the field, the index his row in the table.
    void UIOpen_Store(uint64_t unique, int index);
    void UIOpen_Recovery(uint64_t unique, int index);
    void UIOpen_Storage(int index);       // 0: from afar
    void UIOpen_Upgrade(uint64_t unique); // with that item
    void UIOpen_AutoQuest_Notify();
    void UIOpen_UICon_Confirm_Result(const RewardThings& things, std::string Title,
                                     const Dictionary<enum_CostType, uint32_t>& Dic_CostType_Value = {});
    // The generic opener and the load of one window, for callers that wait for them.
    Routine _UIOpen(enum_UICon uicon, uint64_t unique, int index);
    Routine UISet(enum_UICon key);

    // --- Is it open? Both are false for a window that was never loaded.
    bool CheckUIActive(enum_UICon enum_uicon);  // it was opened, even if something around it is hidden now
    bool IsUIConActive(enum_UICon enum_UICon_); // the player sees it
    bool EnumUIOpenCheck(enum_UICon kind) { return IsUIConActive(kind); } // the same

    // --- Closing
    void UIClose(enum_UICon uicon);      // as its own button does, with all that follows
    bool CloseUI(enum_UICon enum_uicon); // only hides it, so that nothing follows; false when it wasn't shown
    // Some windows stay open in any case (UICon::StaysOpen), and those of the dead until they are alive again.
    void AllUIClose(bool ContainDeath);
    void UIExceptionsClose(const List<enum_UICon>& List_Enum); // all but these
    void HighUIClose();                                        // dialogs and talks, which lie over the other windows
    void SmallUIClose(int GroupIndex);                         // those of the group, for another one of it
    void EscapeController();                                   // the back key
    bool HasOpenWindow();                                      // something that the player has opened, or must answer
    bool IsPlayerReading();                                    // the same, while he is at the device
    void QuitGame();                                           // the quit prompt was answered
    // Gives back the memory of a window; who opens it again gets a new one. It can be called off in the same frame.
    void UIReleace(enum_UICon e_UICon);
    void UIReleaceCancel(enum_UICon e_UICon);
    void UIReleaceClosed(); // all that are closed
    // The registered window as its class; none when it isn't registered.
    template <typename Window>
    Ref<Window> Find(enum_UICon kind) {
        const Ref<UICon>* found = dic_UICon.Find(kind);
        return found ? found->template As<Window>() : nullptr;
    }

    // --- What the player may press (UIManager_Locks.cpp). A pending request covers the whole screen; see Requests.h.
    bool AllowsUIClick(bool bShowMsg); // not while the tutorial leads him, which he is then told
    void WorldBlockedAlarm();          // tells that the world server doesn't have it
    bool DungeonCheck();               // false in a dungeon, from where some things can't be begun

    // --- Refreshing the open windows after an answer
    void UpdateSkill(bool NeedReSetList); // with true there are others than before
    void Update_Tax();

    // --- Messages that the player can switch off, and the answers to the questions before signing out
    //     (UIManager_Messages.cpp)
    // Its setting is told by the word and the first bit, see Settings. With bSound the message is the name of a voice.
    void AlramMessage(const std::string& message, SettingArray type, int _Alarm, bool bSound);
    void Logout_ConfirmRecive(bool confirm);
    void GoCharSelect_ConfirmRecive(bool confirm);

    // --- Windows and layers
    List<Ref<SceneObject>> UIParent; // one parent for each enum_SortingLayer
    Dictionary<enum_UICon, Ref<UICon>> dic_UICon;
    List<Ref<UICon>> list_EscapeUICon; // what the back key closes, the last first
    Ref<SceneObject> _UIOpen_Lock;     // lies over the screen while a window is loaded
    Ref<SceneObject> ExitMessage, TransparentScreen;
    Ref<BaseScreenUI> BaseScreenUI_;
    Ref<BadgeManager_New> BadgeManager();
    Ref<SimpleNamingCon> SimpleNamingCon_;
    Ref<SimpleAlarmManager> SimpleAlarmManager_, SimpleAlarmManager_Notice_Management; // the second: of operators
    Ref<UISoundManager> uISoundManager;
    List<Ref<SceneObject>> _List_SimpleExplain; // small explanations, which the next release of a touch hides
    enum_UICon OpenUI{};                        // the window that rows of quests tell of a press
    enum_UICon PreviousUI{};                    // by which the market and the item book lead back to each other
    int iLastClickTime = 0;          // of the last touch or key, in game time: also the idle clock of the save mode
    List<enum_UICon> _List_RemoveUi; // registered ones that have gone
    Dictionary<enum_UICon, List<Delegate_AfterUIOpen>> _dic__Delegate_AfterUIOpen;
    int64_t prevAllPower = 0;     // the player's power as he has seen it last
    bool needPowerChange = false; // it has changed behind a window: see BaseScreenUI_Power.cpp

    Ref<UILoadingControler> UILoadingControler_; // the cover of a pending request

protected:
    void Created() override;
    void Step() override;

private:
    void OnMouseUp(); // small explanations go
    Routine MakeOverFrames(enum_UICon key);
    Routine UIReleaceCo(enum_UICon e_UICon);
    void OpenKind(UICon& window, enum_UICon kind, uint64_t unique, int index);
    void CloseGroup(const std::function<bool(const UICon& window, enum_UICon kind)>& closes);
    void ShowLastDialog();
    bool IsReleasable(enum_UICon kind); // closed, and nothing of it must stay
    List<enum_UICon> loading;
    Ref<SceneObject> coveringDialog;         // the last one, which alone is seen
    List<Ref<SceneObject>> coveredPanels;    // of windows, out of view while there is one
    List<Ref<CanvasGroup>> groupsOfCovering; // by which dialogs and panels are taken out of view
    Dictionary<enum_UICon, RunningRoutine> _Dic_UIReleace;
};
