#include "ui/quests/QuestTalk.h"

#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/UICon_Boss_Hp.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_QuestAccept.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "world/control/Fighting.h"

void QuestTalk::Begin(const List<int>& lines, Delegate_NpcTalkReceive then) {
    NpcTalkUIContainer& talk = *UIManager::instance->NpcTalkUIContainer_;
    talk.ActiveIfIsDisEnable();
    talk.NpcTalkStart_Many(lines, [then = std::move(then)](int order) {
        if (UIManager::instance->NpcTalkUIContainer_->IsLeft()) return ToastWords("UI.QUEST.TALK_LEFT", true);
        if (then) then(order);
    });
}

static bool IsFightingBoss() {
    const auto bar = Visible<UICon_Boss_Hp>(enum_UICon::UICon_Boss_Hp);
    return bar && bar->_Image_Hp->FillAmount() > 0;
}

bool QuestTalk::IsPlayerBusy() {
    const Ref<UIManager>& windows = UIManager::instance;
    if (LoadingUIManager::IsLoadingScreenPlaying() || (!Game().bautoQuest && IsInFight())) return true;
    return windows &&
           (IsShown(windows->NpcTalkUIContainer_) || Requests::IsLocked(UILock::QuestProcess) ||
            windows->IsUIConActive(enum_UICon::UICon_Confirm_QuestAccept) ||
            windows->IsUIConActive(enum_UICon::UICon_Confirm_Reward) || windows->IsPlayerReading() || IsFightingBoss());
}

static Routine WaitToOffer(int quest, std::function<void()> offer) {
    const auto isPressing = [] {
        return UIManager::instance->iLastClickTime + 1 >= static_cast<int>(Clock::GameTime());
    };
    const _TextData_QuestInfo_New* row = TextDataHolder::GetTextData_QuestInfo().Find(quest);
    const int first = row && !row->List_Quest_OfferNpcTalkIdx.Empty() ? row->List_Quest_OfferNpcTalkIdx.First() : 0;
    const auto isAsked = [quest] {
        const auto question = Visible<UICon_ConfirmWin_QuestAccept>(enum_UICon::UICon_Confirm_QuestAccept);
        return question && question->Quest == quest;
    };
    // What he was busy with may have closed by itself, just as he was about to press there.
    constexpr float Breath = 1; // seconds
    for (float free = Clock::GameTime() - Breath;; co_await NextFrame()) {
        if (QuestTalk::IsPlayerBusy() || isPressing()) free = Clock::GameTime();
        if (Clock::GameTime() >= free + Breath) break;
        const Ref<NpcTalkUIContainer>& talk = UIManager::instance->NpcTalkUIContainer_;
        if (isAsked() || (first != 0 && IsShown(talk) && talk->NpcTalkIdx == first)) co_return;
    }
    if (MainScreen()) offer(); // else he has left
}
void QuestTalk::OfferOnceFree(int quest, std::function<void()> offer) {
    if (Game().bautoQuest) return offer();
    UIManager::instance->Start(WaitToOffer(quest, std::move(offer)));
}
