#include "ui/older/tutorial/TutorialUIContainer.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Preferences.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/QuestRecords.h"
#include "game/rules/TutorialRules.h"
#include "map/MapObject.h"
#include "tables/quests/TextData_Tutorial.h"
#include "ui/framework/FrontWindow.h"
#include "ui/framework/PCQuitManager.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/SwipeBar.h"
#include "ui/framework/widgets/TypeWriterEffect.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/shops/NpcShopUIContainer.h"
#include "ui/older/skills/SkillShopUIContainer.h"
#include "ui/older/tutorial/TutorialSteps.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(TutorialUIContainer, Component,
          FIELDS(MainUIContainer, BackGround, ObjContainer, TutoButtonEffCon, Image_Selected_Square, Image_ShopSelected,
                 Image_Arrow, TextBox, Text_Tuto),
          ACTIONS())

static constexpr float Dimmed = 0.7f;
static constexpr float Pause = 30; // seconds after a lesson was interrupted; longer each time

static const _TextData_Tutorial* RowOfStep(int step) {
    return TextData_Tutorial::Table().m_dicTextData_Tutorial.Get(step);
}

// --- Choosing the lesson

void TutorialUIContainer::Enabled() {
    constexpr float Often = 1;
    isLeading = false;
    Repeat("Offer", Often, Often, [this] { Offer(); });
}
void TutorialUIContainer::Disabled() {
    CancelDelayed("Offer");
    ClearAway(); // hiding this object has ended the lesson
}
void TutorialUIContainer::ClearAway() {
    if (!isLeading) return;
    Close();
    MapObject::ShowTutorialProp("");
    isLeading = false;
}

std::string TutorialUIContainer::LearntKey() {
    return fmt::format("OlderTutorial.{}", Game()._PlayData->CharUnique);
}
std::string TutorialUIContainer::ReachedKey() {
    return LearntKey() + ".Reached";
}
static bool IsNoted(const std::string& key, int lesson) {
    return Contains(Preferences().GetText(key), "/" + ToText(lesson) + "/");
}
static void Note(const std::string& key, int lesson) {
    Preferences().SetText(key, Preferences().GetText(key, "/") + ToText(lesson) + "/");
}
bool TutorialUIContainer::HasReached(int lesson) {
    return IsNoted(ReachedKey(), lesson);
}
// Some quests last only seconds, and with automatic quests talks and questions fill most of that.
void TutorialUIContainer::NoteReached() {
    if (!Game().isOlderScreen || !Game().mainQuest || Game().mainQuest->iQuestIndex == 0) return;
    for (const auto& [step, row] : TextData_Tutorial::Table().m_dicTextData_Tutorial)
        if (row->iTutorial_Quest == Game().mainQuest->iQuestIndex && !HasReached(row->iTutorial_Group))
            Note(ReachedKey(), row->iTutorial_Group);
}

bool TutorialUIContainer::IsAway() const {
    const Ref<PC> own = OwnCharacter();
    return !own || Game()._bCamera_Action || own->deadOrAlive == DeadOrAlive::DEAD ||
           LoadingUIManager::IsLoadingScreenPlaying() || LoadingUIManager::HidesGame() ||
           (Game().playerControl && Game().playerControl->IsLock());
}
bool TutorialUIContainer::IsHeldBack() const {
    if (IsAway()) return true;
    const PlayUIManager& root = *Game().PlayUIManager_;
    const bool isAtShop = IsShown(root.NpcShopUIContainer_) || IsShown(root.SkillShopUIContainer_);
    return !isAtShop && IsShown(root.NpcTalkUIContainer_); // the owner of an open shop may go on talking
}

// A dialog may belong to the older windows, or to the newer ones.
bool TutorialUIContainer::IsAsked() const {
    const auto isOpen = [this](const Ref<Component>& dialog) {
        return IsShown(dialog) && !(control && control->IsChildOf(dialog->Object()));
    };
    if (IsShown(UIManager::instance->ExitMessage) || PCQuitManager::IsAsking()) return true;
    const Ref<UICon> front = FrontWindow();
    if (front && (front->SLayer == enum_SortingLayer::UIHighOver || IsDialog(*front)) && isOpen(front)) return true;
    static constexpr const char* Older[] = {
        "ConfirmManager_",          "ConfirmManager2_",           "ConfirmManager3_",
        "ConfirmManager_Request_",  "ConfirmManager_Review_",     "ConfirmManager_RewardItem_",
        "PartyDungeonConfirm_",     "ConfirmManager_StatResult_", "ConfirmManager_RewardItem2_",
        "RandomResultUIContainer_", "ItemsUseContainer_"};
    return std::ranges::any_of(Older,
                               [&](const char* dialog) { return isOpen(Game().PlayUIManager_->WindowNamed(dialog)); });
}

void TutorialUIContainer::Offer() {
    if (isLeading && !lesson.IsRunning()) { // an error has ended it, and its cover would stay
        ReconnectTutoButtonCheck();
        ClearAway();
        restUntil = Clock::GameTime() + Pause;
    }
    NoteReached();
    if (IsHeldBack() || IsAsked()) quietSince = Clock::GameTime();
    if (Clock::GameTime() >= restUntil) OfferOneOf(Lessons::OfQuests);
}
void TutorialUIContainer::OfferOneOf(Lessons kind) {
    if (isLeading || !Game().isOlderScreen || IsLedByTutorial() || IsHeldBack() || IsAsked()) return;
    constexpr ptrdiff_t Tries = 5; // a lesson that was interrupted so often lets the others go first
    const auto turnOf = [&](const _TextData_Tutorial& row) {
        return std::ranges::count(interrupted, row.iTutorial_Group) / Tries;
    };
    const auto rests = [&](const _TextData_Tutorial& row) {
        return Clock::GameTime() < restUntil && interrupted.Contains(row.iTutorial_Group);
    };
    const _TextData_Tutorial* next = nullptr;
    for (const auto& [step, row] : TextData_Tutorial::Table().m_dicTextData_Tutorial) {
        const enum_TutorialProcess first{step};
        const bool isMeant = row->iTutorial_Quest != 0 && (ShopOf(first) != nullptr) == (kind == Lessons::OfShops);
        if (!isMeant || IsNoted(LearntKey(), row->iTutorial_Group) || !IsDue(*row) || CoversFight(first)) continue;
        if (!rests(*row) && (!next || turnOf(*row) < turnOf(*next))) next = row;
    }
    if (next) TutorialProcess(enum_TutorialProcess{next->iTutorial_Index});
}

// --- A lesson

void TutorialUIContainer::TutorialProcess(enum_TutorialProcess process) {
    if (!RowOfStep(ToInt(process))) return Log::Info("The older tutorial has no step {}", ToInt(process));
    if (isLeading) Close();
    if (!ShopOf(process)) {
        Game().PlayUIManager_->AllUIOff();
        Game().PlayUIManager_->InnerMainOff();
    }
    isLeading = true;
    Stop(lesson);
    Start(lesson, Lead(ToInt(process)));
}

static constexpr float Often = 0.1f; // seconds between looks at whether something has changed

Routine TutorialUIContainer::Lead(int step) {
    const _TextData_Tutorial* row = RowOfStep(step);
    const int group = row->iTutorial_Group;
    const bool isInShop = ShopOf(enum_TutorialProcess{step}) != nullptr; // which the player has opened himself
    notes = {};
    while (row && row->iTutorial_Group == group) {
        enum_Process = enum_TutorialProcess{step};
        if (row->fTutorial_Delay > 0) co_await Seconds(row->fTutorial_Delay);
        end.reset();
        co_await ShowStep(*row);
        Close();
        if (end == End::BrokenOff) break;
        step = end == End::NothingThere ? row->iTutorial_Otherwise : step + 1;
        if (row->fTutorial_Delay_Click > 0) co_await Seconds(row->fTutorial_Delay_Click);
        row = RowOfStep(step);
    }
    if (end == End::BrokenOff) {
        if (!IsAway()) interrupted.Add(group);
        const auto times = std::ranges::count(interrupted, group);
        restUntil = Clock::GameTime() + Pause * static_cast<float>(std::max<ptrdiff_t>(times, 1));
        if (!isInShop || IsHeldBack() || CoversFight(enum_Process)) ReconnectTutoButtonCheck();
    } else {
        Note(LearntKey(), group);
        if (end == End::Done) LeaveOpened();
    }
    MapObject::ShowTutorialProp("");
    while (isInShop && end == End::Done && IsAsked()) co_await Seconds(Often); // whether he really wants that deal
    isLeading = false;
    if (isInShop && end == End::Done) ShopOpened(); // the next lesson there follows at once
}

// In a long list the control may lie outside of the view, where nobody could press it.
static void BringIntoView(const SceneObject& control) {
    const Ref<ScrollView> list = control.GetComponentInParent<ScrollView>();
    if (!list || list->Viewport->Contains(control.Rectangle()->ScreenBox().Center())) return;
    const auto middle = [&](const RectTransform& part) {
        const auto corners = part.WorldCorners();
        return list->Viewport->Object().ToLocal((corners[0] + corners[2]) / 2).XY();
    };
    list->MoveBy(middle(*list->Viewport) - middle(*control.Rectangle()));
}

// Most steps wait for the control to which they point, and then until the player has used it. Others only show a text,
// and end after some seconds.
Routine TutorialUIContainer::ShowStep(const _TextData_Tutorial& row) {
    const bool isInMenu = TutorialSpots::MenuButton(enum_Process) != nullptr; // which closes all other windows
    while (IsAway() || (isInMenu && IsAsked())) co_await Seconds(Often);
    Prepare(row);
    bool hasBegun = false;
    while (!end) {
        co_await AwaitControl(row);
        if (hasBegun && end == End::NothingThere) end = End::BrokenOff; // it was there before something came between
        if (end) co_return;
        hasBegun = true;
        co_await NextFrame(); // a control that has just appeared has no size yet
        if (control) BringIntoView(*control);
        Explain(row);
        co_await AwaitUse(row);
        if (!end) Close(); // his thing is in another row now, or he is asked something
    }
}
// What takes a press on the control: the button under its middle, not one of the small ones beside it, or else the
// switch there. Null for a slider.
static Ref<Control> TakerOf(const SceneObject& control) {
    const auto corners = control.Rectangle()->WorldCorners();
    const Vector2 middle = ((corners[0] + corners[2]) / 2).XY();
    Ref<Control> button, toggle;
    for (const Ref<Control>& part : control.GetComponentsInChildren<Control>()) {
        if (!part->IsEnabled() || !part->Object().Rectangle()->Contains(middle)) continue;
        if (part.As<Button>()) button = part;
        if (part.As<Toggle>()) toggle = part;
    }
    return button ? button : toggle;
}
// A dead button would never end its step.
static bool CanBePressed(const SceneObject& control) {
    const Ref<Control> taker = TakerOf(control);
    return !taker || taker->IsUsable();
}
Routine TutorialUIContainer::AwaitControl(const _TextData_Tutorial& row) {
    constexpr float Patience = 3;
    control = nullptr;
    float since = Clock::GameTime();
    while (Clock::GameTime() - since <= Patience) {
        if (!row.PointsAtNothing()) {
            if (IsDone(row)) end = End::Done; // before he was asked to
            if (!end) control = ChooseControl(row);
            if (control && !CanBePressed(*control)) control = nullptr;
        }
        const bool mustWait = IsHeldBack() || IsAsked();
        const bool canBeShown = row.PointsAtNothing() ? IsTimely(row) : control && !mustWait;
        if (!row.PointsAtNothing() && CoversFight(enum_Process)) end = End::BrokenOff;
        if (end || canBeShown) co_return;
        co_await Seconds(Often);
        if (mustWait) since = Clock::GameTime();
    }
    Log::Info("Step {} of the older tutorial has nothing to point at", row.iTutorial_Index);
    end = End::NothingThere;
}
Routine TutorialUIContainer::AwaitUse(const _TextData_Tutorial& row) {
    const float since = Clock::GameTime();
    const auto isLate = [&] { return row.fTutorial_Longest > 0 && Clock::GameTime() - since > row.fTutorial_Longest; };
    const auto isOver = [&] { return end || IsDone(row) || isLate(); };
    const Ref<Control> taker = control ? TakerOf(*control) : nullptr;
    // If the control was closed, covered or removed, or does nothing any more, the lesson comes another time.
    const auto isInReach = [&] {
        return control && control->ActiveInHierarchy() && HasUse() && !lifted.IsOutOfReach(taker) &&
               !CoversFight(enum_Process);
    };
    while (!isOver()) {
        co_await Seconds(Often);
        if (isOver()) break;
        if (IsHeldBack()) end = End::BrokenOff;
        if (end || row.PointsAtNothing()) continue;
        if (IsAsked()) co_return; // he answers that first
        if (!isInReach()) end = End::BrokenOff;
        if (end) continue;
        // The list around it may have been filled anew.
        const Ref<SceneObject> place = row.IsAboutThing() ? ChooseControl(row) : control;
        if (!place) end = End::BrokenOff;
        if (place && (place != control || lifted.HasLeftView())) co_return;
    }
    if (!end) end = End::Done;
}

void TutorialUIContainer::ClickTutoButton() {
    end = End::Done;
}

void TutorialUIContainer::ReconnectTutoButtonCheck() {
    Close();
    Game().PlayUIManager_->AllUIOff();
    Game().PlayUIManager_->InnerMainOff();
}

// --- Showing a step

// Replaces the marks of the text by line breaks and colours.
static std::string WithColours(const std::string& text) {
    static constexpr std::pair<const char*, const char*> marks[] = {{"|", "\n"},
                                                                    {"#", "<color=#ff0000>"},
                                                                    {"$", "<color=#0080FF>"},
                                                                    {"&", "<color=#007414>"},
                                                                    {"*", "<color=#ffff00>"},
                                                                    {"^", "</color>"}};
    std::string shown;
    for (const char letter : text) {
        const auto* mark = std::ranges::find_if(marks, [&](const auto& each) { return *each.first == letter; });
        if (mark == std::end(marks))
            shown += letter;
        else
            shown += mark->second;
    }
    return shown;
}

void TutorialUIContainer::Explain(const _TextData_Tutorial& row) {
    ShowPart(MainUIContainer, true);
    ShowPart(BackGround, control != nullptr);
    Stop(fading);
    if (control) Start(fading, AlphaProcess(0, Dimmed, 3));
    for (int i = 0; i < TextBox.Count(); ++i) ShowPart(TextBox[i], i == row.iTutorial_UIPos);
    if (control) {
        lifted.Lift(control, control->Parent(), &Object());
        if (IsSliding())
            HearSwipes(control);
        else
            Listen(control);
        ShowPart(Image_Selected_Square, row.HasPlainFrame());
        ShowPart(Image_ShopSelected, !row.HasPlainFrame());
        ShowPart(Image_Arrow, IsSliding());
        if (TutoButtonEffCon) MoveMark(TutoButtonEffCon, control, ObjContainer);
    }
    Game().SoundEffect("Sound_UI_Point");
    if (!Text_Tuto.Has(row.iTutorial_UIPos)) return;
    const Ref<TypeWriterEffect> letters = TypeWriterEffect::On(Text_Tuto[row.iTutorial_UIPos]);
    letters->fDelay = 0.008f;
    letters->ShowTyping(row.strTutorial_Explain, WithColours);
}

// Hears when the control is pressed, whatever comes of that. Of a slider IsDone sees when it has changed.
void TutorialUIContainer::Listen(const Ref<SceneObject>& control) {
    const auto listen = [this](const auto& taken, auto event) {
        const int listener = ((*taken).*event).Add([self = Ref(this)](auto...) {
            if (self) self->ClickTutoButton();
        });
        stopListening = [taken, event, listener] {
            if (taken) ((*taken).*event).Remove(listener);
        };
    };
    const Ref<Control> taker = TakerOf(*control);
    if (const auto button = taker.As<Button>()) listen(button, &Button::OnClick);
    if (const auto toggle = taker.As<Toggle>()) listen(toggle, &Toggle::OnChanged);
}

// Otherwise the bar hears them, and one to the side would turn its page away from the lesson.
void TutorialUIContainer::HearSwipes(const Ref<SceneObject>& slot) {
    stopListening = [ears = Ref<Component>(slot->AddComponent<EventSystem_DragEnd_Tuto>())] {
        if (ears) SceneObject::Destroy(ears);
    };
}

void TutorialUIContainer::Close() {
    if (const auto stop = std::exchange(stopListening, nullptr)) stop();
    lifted.Lower();
    control = nullptr;
    if (TutoButtonEffCon) MoveMark(TutoButtonEffCon, nullptr, ObjContainer);
    Stop(fading);
    for (const Ref<SceneObject>& box : TextBox) ShowPart(box, false);
    ShowPart(MainUIContainer, false);
}

Routine TutorialUIContainer::AlphaProcess(float fStart, float fEnd, float speed) {
    float fTime = 0;
    while (fTime < 1) {
        BackGround->SetColor({0, 0, 0, fStart + (fEnd - fStart) * fTime});
        co_await NextFrame();
        fTime = std::min(1.f, fTime + Clock::FrameTime() * speed);
    }
    BackGround->SetColor({0, 0, 0, fEnd});
}
