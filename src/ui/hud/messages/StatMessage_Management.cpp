/*
 * Shows lines in reused rows, each for as long as its animation plays. A Write routine takes the
 * next line from its queue and calls Show; when the row is hidden, Disabled fires disableEvent,
 * and TakeBack puts the row among the free ones. Hiding a row is the only way back to List_Ready,
 * so AnimEnd, LateStep and AddList just switch rows off. Both Write routines hold their lines back
 * while MustWait is true.
 */
#include "ui/hud/messages/StatMessage_Management.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Routine.h"
#include "engine/ui/FreeRoom.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "ui/framework/MessagePlace.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"
#include "ui/hud/messages/ChangedStats.h"

COMPONENT(StatMassage, Component, FIELDS(text), ACTIONS(AnimEnd))
COMPONENT(StatMassageList, Component, FIELDS(Parent, StartReady), ACTIONS())
COMPONENT(StatMessage_Management, StatMassageList, FIELDS(), ACTIONS())
COMPONENT(WorldMsg_2, StatMassageList, FIELDS(), ACTIONS())

// --- Rows

void StatMassage::Created() {
    const Ref<Animation> animation = GetComponent<Animation>();
    animation->Clip = "StatMessage";
    // Show doesn't start the animation itself; switching the row on has to be enough.
    animation->PlayWhenShown = true;
}
void StatMassage::AnimEnd() {
    Object().SetActive(false);
}
void StatMassage::Disabled() {
    Object().SetActive(false); // if all of the game was hidden, an old line isn't shown again afterwards
    disableEvent.Fire(this);
}

void StatMassageList::Created() {
    home = Object().Rectangle()->AnchoredPosition();
    for (const Ref<StatMassage>& row : StartReady) {
        Watch(row);
        List_Ready.Add(row);
        row->Object().SetActive(false);
    }
}
void StatMassageList::Watch(const Ref<StatMassage>& row) {
    row->disableEvent.Add([self = Ref<StatMassageList>(this)](const Ref<StatMassage>& hidden) {
        if (self) self->TakeBack(hidden);
    });
}
void StatMassageList::TakeBack(const Ref<StatMassage>& row) {
    // A row that isn't in List_CurUsed is free already. Without this test, the hiding in Created
    // could put a row into List_Ready twice, and two lines would share it.
    if (!List_CurUsed.Remove(row)) return;
    List_Ready.Add(row);
    // Keeps free rows behind the shown ones, so that the order of the siblings matches
    // List_CurUsed.
    row->Object().SetAsLastSibling();
}

bool StatMassageList::Show(const std::string& line) {
    Ref<StatMassage> row;
    if (!List_Ready.Empty()) {
        row = List_Ready[0];
        List_Ready.RemoveAt(0);
    } else if (!List_CurUsed.Empty()) {
        // No row is free, so a shown one is copied. The copy stays in the lists afterwards, which
        // thus grow to the largest number of lines shown at once.
        row = SceneObject::Copy(&List_CurUsed[0]->Object())->GetComponent<StatMassage>();
        Watch(row);
    } else {
        return false;
    }
    SceneObject& object = row->Object();
    object.SetParent(&Parent->Object(), Keep::Local);
    row->text->SetText(line);
    object.SetActive(true);
    object.SetLocalScale(Vector3::One);
    const Vector3 place = object.LocalPosition();
    object.SetLocalPosition({place.X, place.Y, 0});
    // Places the row right behind those already shown: with two of them, it gets index 2.
    object.SetSiblingIndex(List_CurUsed.Count());
    List_CurUsed.Add(row);
    return true;
}

void StatMassageList::FindPlace(int lines) {
    constexpr int MostAtOnce = 10; // when the next line comes, the first one has gone
    constexpr float Line = 34;
    const Ref<RectTransform> own = Object().Rectangle();
    // Three lines take 102, while ten or more take 340.
    own->SetHeight(Line * static_cast<float>(std::min(lines, MostAtOnce)));
    own->SetAnchoredPosition(home);
    KeepFree();
}
void StatMassageList::KeepFree() {
    FreeRoom::Settle(Object(), OwnFigureBox());
}

// A window may open while lines are shown: the lines are hidden, or move out of its way.
void StatMassageList::LateStep() {
    // While lines are shown, a new place is looked for at most five times a second, in real time.
    constexpr double Pause = 0.2;
    if (List_CurUsed.Empty()) return;
    if (MustWait()) {
        // Hiding a row takes it out of List_CurUsed through TakeBack, so the loop runs over a
        // copy.
        for (const auto& row : List<Ref<StatMassage>>(List_CurUsed)) row->Object().SetActive(false);
    } else if (Clock::ExactRealTime() >= nextLook) {
        nextLook = Clock::ExactRealTime() + Pause;
        KeepFree();
    }
}
bool StatMassageList::MustWait() {
    return Game().SaveModeCheck || ChangedStats::IsFieldCovered();
}

// --- Lines

void StatMessage_Management::AddList(const List<StatMessage_Value>& str) {
    // The old routine must end before the queue is replaced, or two of them would take lines from
    // Queue_Msg.
    Stop(Message);
    Message = nullptr;
    for (const auto& row : List<Ref<StatMassage>>(List_CurUsed)) row->Object().SetActive(false);
    Queue_Msg = str;
    if (Object().ActiveInHierarchy()) Start(Message, Write());
}
Routine StatMessage_Management::Write() {
    constexpr float Pause = 0.2f;
    const float wait = Game().gameOption->_iMessageTime;
    if (!Queue_Msg.Empty()) FindPlace(Queue_Msg.Count());
    while (!Queue_Msg.Empty()) {
        while (MustWait()) co_await Seconds(Pause);
        const StatMessage_Value next = Queue_Msg[0];
        Queue_Msg.RemoveAt(0);
        // An empty line, or one that gets no row, is dropped without its event and without a
        // pause.
        if (next.Msg.empty() || !Show(next.Msg)) continue;
        next.Event_On_Use.Fire();
        co_await Seconds(wait);
    }
}

void WorldMsg_2::AddList(const List<std::string>& str) {
    if (!Object().ActiveInHierarchy() || str.Empty()) return;
    if (!Message.IsRunning()) waiting.Clear(); // drops lines from before the game was hidden
    waiting.AddRange(str);
    // The place is chosen only while no line is shown, so that a new batch doesn't move lines that
    // are being read.
    if (List_CurUsed.Empty()) FindPlace(waiting.Count());
    if (!Message.IsRunning()) Start(Message, Write());
}
Routine WorldMsg_2::Write() {
    const float wait = Game().gameOption->_iMessageTime;
    while (!waiting.Empty()) {
        // Waits before each line, the first one too, whereas StatMessage_Management shows its
        // first line at once and pauses afterwards.
        co_await Seconds(wait);
        while (MustWait()) co_await Seconds(wait);
        Show(waiting[0]);
        waiting.RemoveAt(0);
    }
}

void StatMessage_Management::PlayStatChangeSound(int ChangedValueDiffrent) {
    if (ChangedValueDiffrent == 0) return;
    // In this window each stone has a sound of its own when it is laid or taken off.
    if (UIManager::instance->CheckUIActive(enum_UICon::UICon_EightStone)) return;
    UISoundManager::Play(ChangedValueDiffrent > 0 ? SoundType::내_스텟오를때 : SoundType::내_스텟내려갈때);
}
