// Loading and destroying windows, and what the manager does in each frame. UIManager_Opening.cpp has how windows open,
// UIManager_Closing.cpp how they close.
#include "ui/framework/UIManager.h"

#include "engine/Assets.h"
#include "engine/ContentPack.h"
#include "engine/FrameTimes.h"
#include "engine/template/Templates.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/Input.h"
#include "engine/ui/Text.h"
#include "game/rules/TutorialRules.h"
#include "tables/DataHolder.h"
#include "ui/framework/FrontWindow.h"
#include "ui/framework/KeyMoment.h"
#include "ui/framework/Launch.h"
#include "ui/framework/MoneyLists.h"
#include "ui/framework/RowsAhead.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UICon.h"
#include "ui/framework/widgets/SimpleNamingCon.h"
#include "ui/framework/widgets/UILoadingControler.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "world/OverheadCanvas.h"

Ref<UIManager> UIManager::instance;

COMPONENT(UIManager, Component,
          FIELDS(UIParent, _UIOpen_Lock, ExitMessage, TransparentScreen, SimpleNamingCon_, SimpleAlarmManager_,
                 SimpleAlarmManager_Notice_Management, UILoadingControler_, ReConnectLoading, Text_ReconnectLoading,
                 _CameraActionLock, _Tutorial_Blur, Text_ChatHeightSurvey, NpcTalkUIContainer_, MemoryPanel, PcCnt_Text,
                 _UIManager_Debuing),
          ACTIONS(MemoryUIActive, PlusPC, MinusPC, CheckAutoSaveMode, StageClearAlarm, EscapeController, QuitGame))

namespace {
// A scene can bring finished windows along: in its object "UIConStorage", each by the name of its kind. Null if this
// one isn't there, as most aren't.
Ref<SceneObject> StoredWindow(const std::string& name) {
    static Ref<SceneObject> storage;
    if (!storage) storage = SceneObject::FindAny("UIConStorage");
    return storage ? storage->FindChild(name) : nullptr;
}
// A window comes from the content pack. If the pack lacks it, it is made from the client's own layouts, or from its
// class alone.
bool FindTemplate(const std::string& name) {
    if (const auto& pack = DataHolder::Instance().AssetBundle_UIConPrefab)
        if (auto found = pack->Load<ObjectTemplate>(name)) Templates::SetLayout(name, found->Layout);
    return Templates::FindLayout(name) || ClassInfo::Find(name);
}
// Large windows are made over several frames, since a single frame would take too long. True once the window is made.
bool MakeWindowAhead(const std::string& name, double secondsLeft) {
    bool isMade = true;
    Guarded("window template", [&] { isMade = !FindTemplate(name) || Templates::MakeAhead(name, secondsLeft); });
    return isMade;
}
Ref<SceneObject> MakeWindow(const std::string& name, const Ref<SceneObject>& parent) {
    if (!FindTemplate(name)) return nullptr;
    Ref<SceneObject> object = Templates::Make(name, parent);
    if (object) object->SetActive(false);
    return object;
}
} // namespace

void UIManager::Created() {
    if (instance && instance.Get() != this) {
        SceneObject::Destroy(Ref<SceneObject>(&Object()));
        return;
    }
    instance = this;
    Object().KeepAcrossScenes();
    OverheadCanvas::HideAll(false); // a window may have hidden all names over heads when the last manager ended
    if (TransparentScreen) TransparentScreen->SetActive(false);
    if (NpcTalkUIContainer_) dic_UICon.Set(enum_UICon::UICon_NPCTalk_Container, NpcTalkUIContainer_);
}

// Whether the player has pressed the back key. It refuses no question that has just come by itself.
static bool IsBackKeyMeant() {
    if (!Input::IsBackPressed()) return false;
    const Ref<UICon> front = FrontWindow();
    if (!front || !IsDialog(*front) || KeyMoment::IsOverOrExpected(front->Object())) return true;
    Input::TakeBack(); // it isn't meant for what lies behind the question either
    return false;
}

void UIManager::Step() {
    if (!Input::KeyPresses().Empty()) iLastClickTime = static_cast<int>(Clock::GameTime());
    const List<Touch>& touches = Input::Presses();
    if (!touches.Empty() && touches[0].Phase == TouchPhase::Ended) {
        iLastClickTime = static_cast<int>(Clock::GameTime());
        OnMouseUp();
    }
    for (const Touch& touch : touches)
        if (touch.Phase == TouchPhase::Began) MoneyLists::CloseUnlessHit(touch.Position);
    if (IsBackKeyMeant()) EscapeController();
    WatchScreen();
}
void UIManager::OnMouseUp() {
    if (SimpleNamingCon_) SimpleNamingCon_->SimpleExplainOff();
    for (const Ref<SceneObject>& explain : List<Ref<SceneObject>>(_List_SimpleExplain))
        if (explain) explain->SetActive(false);
    _List_SimpleExplain.Clear();
}

// --- Loading

namespace {
// How much time the making of a window may take in each frame. All numbers are seconds.
class LoadingTime {
public:
    static constexpr double PartOfFrame = 0.009; // the work stops when so much of the frame is over
    static constexpr double Longest = 0.1;       // after so long the rest is made at once
    // Waking and filling the window takes time, too. If so much of a frame is over, they wait for the next one.
    static constexpr double PartBeforeFilling = 0.004;

    static double LeftNow() { return FrameTimes::Left(PartOfFrame); }
    bool IsOver() const { return Clock::ExactRealTime() - began >= Longest; }
    static bool IsFrameFull() { return FrameTimes::SinceBegan() > PartBeforeFilling; }

private:
    const double began = Clock::ExactRealTime();
};
} // namespace

void UIManager::CoverWhileLoading() {
    if (_UIOpen_Lock) _UIOpen_Lock->SetActive(!loading.Empty());
}
Routine UIManager::UISet(enum_UICon key) {
    UIReleaceCancel(key);
    // A second request for a window that is still loading waits for the first.
    while (loading.Contains(key)) co_await NextFrame();
    const Ref<UICon>* present = dic_UICon.Find(key);
    // It comes some frames later, but the press that opens it is handled now.
    if (present && *present) DoublePress::HasCome((*present)->Object());
    if ((present && *present) || key == enum_UICon::UICon_None) {
        CoverWhileLoading();
        co_return;
    }
    // When the manager is hidden, this routine ends for good. Then this cleans up, and the window is loaded when it is
    // next wanted.
    struct Loading {
        Ref<UIManager> Manager;
        enum_UICon Kind;
        Loading(const Ref<UIManager>& manager, enum_UICon kind) : Manager(manager), Kind(kind) {
            Manager->loading.Add(Kind);
            Manager->CoverWhileLoading();
        }
        ~Loading() {
            if (!Manager) return;
            Manager->loading.Remove(Kind);
            // Once the window stands there. Before, the mouse would enter what lies behind it for one frame.
            Manager->After("CoverWhileLoading", 0, [manager = Manager] { manager->CoverWhileLoading(); });
        }
    } now(this, key);
    const bool isStored = StoredWindow(EnumName(key)) != nullptr;
    // A lesson must stand before the player can press anything, and so must the windows that it explains.
    const bool isForLesson = key == enum_UICon::Tutorial || IsInTutorialQuest();
    if (!isStored && !isForLesson) co_await MakeOverFrames(key);
    if (!Find<UICon>(key)) LoadWindowNow(key);
    if (LoadingTime::IsFrameFull()) co_await NextFrame();
}

// Makes the window and the first rows of its lists over several frames, so that no frame takes too long.
Routine UIManager::MakeOverFrames(enum_UICon key) {
    const std::string name = EnumName(key);
    co_await NextFrame();
    const LoadingTime time;
    while (!Find<UICon>(key) && !MakeWindowAhead(name, LoadingTime::LeftNow()) && !time.IsOver()) co_await NextFrame();
    if (LoadingTime::IsFrameFull()) co_await NextFrame();
    if (!Find<UICon>(key)) LoadWindowNow(key); // an answer of the server may have loaded it meanwhile
    const Ref<UICon> window = Find<UICon>(key);
    while (window && !MakeRowsAhead(*window, LoadingTime::PartOfFrame) && !time.IsOver()) co_await NextFrame();
}

Ref<UICon> LoadWindowNow(enum_UICon kind) {
    UIManager& manager = *UIManager::instance;
    const std::string name = EnumName(kind);
    Ref<SceneObject> object = StoredWindow(name);
    if (!object)
        Guarded("window template",
                [&] { object = MakeWindow(name, manager.UIParent.Has(0) ? manager.UIParent[0] : &manager.Object()); });
    Ref<UICon> window = object ? object->GetComponent<UICon>() : nullptr;
    if (!window) {
        Log::Error(" 파일이 없습니다. enum_UICon : {}", name);
        return nullptr;
    }
    int layer = static_cast<int>(window->SLayer);
    if (manager.UIParent.Has(layer) && object->Parent() != manager.UIParent[layer])
        object->SetParent(manager.UIParent[layer], Keep::Local);
    object->SetName(name); // launchers and scripts find it by its kind
    window->_enum_UICon = kind;
    manager.dic_UICon.Set(kind, window);
    return window;
}

Routine UIManager::_UIOpen(enum_UICon uicon, uint64_t unique, int index) {
    co_await Finished(Start(UISet(uicon)));
    if (Ref<UICon> window = Find<UICon>(uicon)) {
        const FramePart part("opening", [uicon] { return std::string(EnumName(uicon)); });
        Guarded("opening a window", [&] { OpenKind(*window, uicon, unique, index); });
    }
    // Looked up anew for each call, since a call may add others, also for windows that had none.
    const auto waiting = [&]() -> List<Delegate_AfterUIOpen>& { return _dic__Delegate_AfterUIOpen.Ensure(uicon); };
    while (!waiting().Empty()) {
        const Delegate_AfterUIOpen call = waiting().First();
        waiting().RemoveAt(0);
        Guarded("after opening a window", [&] { call(uicon); });
    }
}

// --- Releasing

void UIManager::UIReleace(enum_UICon e_UICon) {
    if (!dic_UICon.Contains(e_UICon) || !Object().ActiveInHierarchy()) return;
    UIReleaceCancel(e_UICon);
    _Dic_UIReleace.Set(e_UICon, Start(UIReleaceCo(e_UICon)));
}
void UIManager::UIReleaceCancel(enum_UICon e_UICon) {
    if (const RunningRoutine* release = _Dic_UIReleace.Find(e_UICon)) Stop(*release);
}
Routine UIManager::UIReleaceCo(enum_UICon e_UICon) {
    co_await NextFrame();
    _Dic_UIReleace.Remove(e_UICon);
    const Ref<UICon> window = Find<UICon>(e_UICon);
    // Closing gives back what the window has borrowed, such as the money bar.
    if (window && window->Object().ActiveSelf()) window->Close();
    if (window) SceneObject::Destroy(Ref<SceneObject>(&window->Object()));
    dic_UICon.Remove(e_UICon);
}
bool UIManager::IsReleasable(enum_UICon kind) {
    const Ref<UICon> window = Find<UICon>(kind);
    // A window outside of the usual layers is part of something that stays.
    const bool isOwn = window && UIParent.Contains(window->Object().Parent());
    // These are made only once, together with the manager: the lessons, and the box in which people talk.
    const bool stays = kind == enum_UICon::Tutorial || kind == enum_UICon::UICon_NPCTalk_Container;
    // A window that the back key would still close is only hidden for now, such as the shop behind a draw.
    return isOwn && !window->Object().ActiveSelf() && !list_EscapeUICon.Contains(window) && !stays;
}
void UIManager::UIReleaceClosed() {
    for (const enum_UICon kind : dic_UICon.Keys())
        if (IsReleasable(kind)) UIReleace(kind);
}
