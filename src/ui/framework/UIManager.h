// The manager of the newer windows: opens, stacks and closes them, and locks what the player may press. It lives as
// long as the client. Other functions that windows need are declared by topic in classes of their own. UIManager
// inherits from them, so that all can be called on UIManager::instance:
//
//     dialogs/    windows that are opened with what they ask or show: questions, prices, rewards, dungeons and the like
//     looks/      sprites, and how prices are written
//
// and in this folder: frames around the chosen thing, the chat, the screen's modes, features that the story unlocks,
// the camera, and the developers' panels. Talking to NPCs and finding the way to them are in ui/npc/, draws that follow
// each other in ui/draws/.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "ui/draws/DrawRun.h"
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
class ItemLiveData_New;
class SimpleAlarmManager;
class SimpleNamingCon;
class UICon;
class UILoadingControler;
class UISoundManager;

struct SettingField;
enum class WindowGroup : int32_t;
enum class enum_CostType : int32_t;

class UIManager : public Component,
                  public Dialogs,
                  public ConnectionDialogs,
                  public ItemDialogs,
                  public QuestDialogs,
                  public GrowthDialogs,
                  public DungeonDialogs,
                  public RewardDialogs,
                  public DrawRun,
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
    void UIOpen(enum_UICon uicon, int index); // index: what the window is about; for most windows nothing
    // Calls the function once, the next time that the window has opened, whoever opens it.
    void UIOpen_AddEvent(enum_UICon uicon, Delegate_AfterUIOpen Dele_AfterUIOpen);
    void UIOpen_Store(uint64_t unique, int index); // unique: the NPC's id in the field; index: his row in the table
    void UIOpen_Recovery(int index);               // index: the NPC's row in the table
    void UIOpen_Storage(int index);                // index: the keeper's row in the table; 0 opens it from afar
    void UIOpen_Upgrade(uint64_t unique);          // with this item on it; 0: with none
    void UIOpen_AutoQuest_Notify();
    void UIOpen_UICon_Confirm_Result(const RewardThings& things, std::string Title,
                                     const Dictionary<enum_CostType, uint32_t>& Dic_CostType_Value = {});
    // What the functions above run: opening a window, and only loading it. For callers that want to wait for the end.
    Routine _UIOpen(enum_UICon uicon, uint64_t unique, int index);
    Routine UISet(enum_UICon key);

    // --- Is it open? Both are false for a window that was never loaded.
    bool CheckUIActive(enum_UICon enum_uicon);  // the window was opened, even if an object around it is hidden now
    bool IsUIConActive(enum_UICon enum_UICon_); // the player sees it
    bool EnumUIOpenCheck(enum_UICon kind) { return IsUIConActive(kind); } // the same

    // --- Closing
    void UIClose(enum_UICon uicon); // as if its own button were pressed, with all that the window does then
    // Only hides the window, without what it does on closing; false when it wasn't shown.
    bool CloseUI(enum_UICon enum_uicon);
    void CloseEverything(); // all newer and older windows, and the older menu; the same stay open as below
    // Only the newer windows. Those with WindowGroup::StaysOpen stay, and without ContainDeath also the screen of a
    // dead character.
    void AllUIClose(bool ContainDeath);
    void UIExceptionsClose(const List<enum_UICon>& List_Enum); // closes all windows but these
    void HighUIClose(); // closes the windows of the layers UIHigh and UITalk, but no dialogs over them
    void SmallUIClose(WindowGroup GroupIndex); // the windows of this group, as another one of the group opens
    // Some small windows stand in the same place at the left. The one that opens closes the others.
    void CloseOthersAtLeft(enum_UICon opening);
    void EscapeController(); // the back key
    bool HasOpenWindow();    // whether a window or the question about quitting is open
    void QuitGame();         // the player has confirmed that he wants to quit
    // Destroys a window to free its memory; the next opening makes a new one. UIReleaceCancel stops this within the
    // same frame.
    void UIReleace(enum_UICon e_UICon);
    void UIReleaceCancel(enum_UICon e_UICon);
    void UIReleaceClosed(); // the same for all windows that are closed
    // The loaded window as its class; null when it isn't loaded.
    template <typename Window>
    Ref<Window> Find(enum_UICon kind) {
        const Ref<UICon>* found = dic_UICon.Find(kind);
        return found ? found->template As<Window>() : nullptr;
    }

    // --- What the player may press (UIManager_Locks.cpp). A pending request covers the whole screen; see Requests.h.
    bool AllowsUIClick(bool bShowMsg); // false while the tutorial leads the player; bShowMsg: he is told so
    void WorldBlockedAlarm();          // tells the player that the world server doesn't have this feature
    bool DungeonCheck();               // true outside of dungeons; inside, some windows can't be opened

    // --- Refreshing the open windows after an answer
    void UpdateSkill(bool NeedReSetList); // tells Refresh::SkillList if so, otherwise Refresh::Skills
    void Update_Tax();

    // --- Messages that the player can switch off, and his answers before signing out (UIManager_Messages.cpp)
    // Shows the message if its setting, _Alarm, is on. bSound: the message is the name of a voice, which speaks unless
    // another one does.
    void AlramMessage(const std::string& message, const SettingField& _Alarm, bool bSound = false);
    void Logout_ConfirmRecive(bool confirm);
    void GoCharSelect_ConfirmRecive(bool confirm);

    // --- Windows and layers
    List<Ref<SceneObject>> UIParent; // the layers: one parent for each enum_SortingLayer
    Dictionary<enum_UICon, Ref<UICon>> dic_UICon;
    List<Ref<UICon>> list_EscapeUICon; // what the back key closes, the last first
    Ref<SceneObject> _UIOpen_Lock;     // lies over the screen while a window is loaded
    Ref<SceneObject> ExitMessage, TransparentScreen;
    Ref<BaseScreenUI> BaseScreenUI_;
    Ref<BadgeManager_New> BadgeManager();
    Ref<SimpleNamingCon> SimpleNamingCon_;
    // The second shows the notices of operators.
    Ref<SimpleAlarmManager> SimpleAlarmManager_, SimpleAlarmManager_Notice_Management;
    Ref<UISoundManager> uISoundManager;
    List<Ref<SceneObject>> _List_SimpleExplain; // small explanations, which are hidden when the next touch is released
    int iLastClickTime = 0;                     // game time of the last touch or key
    Dictionary<enum_UICon, List<Delegate_AfterUIOpen>> _dic__Delegate_AfterUIOpen;
    Ref<UILoadingControler> UILoadingControler_; // the cover of a pending request

    // --- Notes of single features, which are kept here because their windows may be destroyed meanwhile
    enum_UICon PreviousUI{}; // from which window the player has come to the market: see UICon_ItemBook.cpp
    enum_UICon OpenUI{};     // which window is told of a press on a row of quests: see ListItem_Quest.cpp

protected:
    void Created() override;
    void Step() override;

private:
    void OnMouseUp();         // hides the small explanations
    void CoverWhileLoading(); // covers the screen until no window is being loaded any more
    Routine MakeOverFrames(enum_UICon key);
    Routine UIReleaceCo(enum_UICon e_UICon);
    void OpenKind(UICon& window, enum_UICon kind, uint64_t unique, int index);
    void CloseGroup(const std::function<bool(const UICon& window, enum_UICon kind)>& closes);
    bool IsReleasable(enum_UICon kind); // whether the window is closed and may be destroyed
    List<enum_UICon> loading;
    Dictionary<enum_UICon, RunningRoutine> _Dic_UIReleace;
};
