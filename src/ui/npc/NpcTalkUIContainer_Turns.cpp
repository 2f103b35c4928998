// When a talk may begin, and the talks that wait for that. They wait until no other one runs, also while the whole
// screen is hidden: each can have consequences when it ends.
#include "ui/npc/NpcTalkUIContainer.h"

#include "engine/Clock.h"
#include "engine/Guard.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/login/LoadingUIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
bool IsOwnDead() {
    const Ref<PC> own = OwnCharacter();
    return own && own->deadOrAlive == DeadOrAlive::DEAD;
}
// True while a dialog is open: a question, or a reward.
bool HasDialog() {
    return std::ranges::any_of(UIManager::instance->list_EscapeUICon, [](const Ref<UICon>& window) {
        return window && window->SLayer == enum_SortingLayer::UIHighOver && window->Object().ActiveInHierarchy();
    });
}
} // namespace

bool NpcTalkUIContainer::MustTalkWait() {
    return IsOwnDead() || UIManager::instance->IsUIConActive(enum_UICon::UICon_Gacha) || HasDialog();
}

void NpcTalkUIContainer::NpcTalkStart_Later(const List<int>& lines, Callback<void()> dele) {
    if (IsTalking() && lines == _list_npcTalkidxs) return; // what follows it must happen only once
    constexpr float Moment = 0.2f; // what follows the last talk, such as a question, opens some frames after its end
    const auto mayBegin = [this] {
        return !MustTalkWait() && !LoadingUIManager::IsLoadingScreenPlaying() && Clock::GameTime() >= endedAt + Moment;
    };
    LetWait(lines, std::move(dele), mayBegin, {});
}
// A talk may be asked for again while it waits, by another press. What follows it must happen only once, so nothing is
// added then.
void NpcTalkUIContainer::LetWait(const List<int>& lines, Callback<void()> dele, std::function<bool()> mayBegin,
                                 PlaceInRow place) {
    if (!turns.IsRunning()) waiting.Clear(); // the screen for which they waited has gone
    if (waiting.Find([&lines](const WaitingTalk& talk) { return talk.Lines == lines; })) return;
    waiting.Add({lines, std::move(dele), std::move(mayBegin), place});
    if (!turns.IsRunning()) UIManager::instance->Start(turns, BeginWaiting());
}
void NpcTalkUIContainer::Drop(const List<int>& lines) {
    waiting.RemoveAll([&lines](const WaitingTalk& talk) { return talk.Lines == lines; });
    if (!IsTalking() || lines != _list_npcTalkidxs) return;
    PutAway();
    ForgetTalk();
}
Routine NpcTalkUIContainer::BeginWaiting() {
    const auto next = [this] {
        return waiting.Find([this](const WaitingTalk& talk) { return !Object().ActiveSelf() && talk.MayBegin(); });
    };
    const auto isAnyonesTurn = [this, next] { return !MainScreen() || waiting.Empty() || next(); };
    while (!waiting.Empty()) {
        if (!isAnyonesTurn()) co_await Until(isAnyonesTurn);
        if (!MainScreen() || waiting.Empty()) co_return; // the player has left the game, or the last talk was dropped
        WaitingTalk* const first = next();
        const WaitingTalk talk = std::move(*first);
        waiting.RemoveAt(first - waiting.begin());
        Guarded("a talk that has waited", [&] { StartTalk(talk.Lines, talk.Then, talk.Place); });
    }
}
