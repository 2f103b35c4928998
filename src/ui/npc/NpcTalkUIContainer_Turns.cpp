// When a talk may begin, and the talks that wait for that. They wait until no other one runs, also while the whole
// screen is hidden: each can have consequences when it ends.
#include "ui/npc/NpcTalkUIContainer.h"

#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/quests/QuestTalk.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
bool IsOwnDead() {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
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

void NpcTalkUIContainer::PutOff() {
    Object().SetActive(false);
    LetWait(_list_npcTalkidxs, Receive_Old);
}
void NpcTalkUIContainer::AwaitTurn(const List<int>& lines, Callback<void()> dele) {
    if (IsTalking() && lines == _list_npcTalkidxs) { // the running talk is asked for once more: it begins anew
        Receive_Old = std::move(dele);
        return PutOff();
    }
    // Another talk that runs goes on to its end, and what follows it still happens.
    if (!IsTalking()) Object().SetActive(false);
    LetWait(lines, std::move(dele));
}
// A talk may be asked for again while it waits, by another press. What follows it must happen only once, so nothing is
// added then.
void NpcTalkUIContainer::LetWait(const List<int>& lines, Callback<void()> dele) {
    waiting.RemoveAll([](const WaitingTalk& talk) { return !talk.Turn.IsRunning(); });
    if (std::ranges::any_of(waiting, [&lines](const WaitingTalk& talk) { return talk.Lines == lines; })) return;
    const auto isFree = [this] { return !MustTalkWait() && !Object().ActiveSelf(); };
    waiting.Add({lines, UIManager::instance->Start(StartWhen(isFree, lines, std::move(dele)))});
}
void NpcTalkUIContainer::NpcTalkStart_Later(const List<int>& lines, bool isSudden, Callback<void()> dele) {
    const auto isFree = [this, isSudden] {
        if (Object().ActiveSelf() || UIManager::instance->HasOpenWindow()) return false;
        if (IsOwnDead() || LoadingUIManager::IsLoadingScreenPlaying()) return false;
        if (!isSudden) return true;
        // Other fights may go on for hours, so the talk doesn't wait for their end.
        return !QuestTalk::IsPlayerPressing() && !QuestTalk::IsFightingBoss();
    };
    UIManager::instance->Start(StartWhen(isFree, lines, std::move(dele)));
}
Routine NpcTalkUIContainer::StartWhen(std::function<bool()> isFree, List<int> lines, Callback<void()> dele) {
    const auto isTurn = [isFree] { return !MainScreen() || isFree(); };
    if (!isTurn()) co_await Until(isTurn);
    if (MainScreen()) NpcTalkStart_Many(lines, std::move(dele)); // otherwise the player has left the game
}
