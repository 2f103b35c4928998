#include "ui/hud/QuestingAlone.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "game/records/QuestCounts.h"
#include "game/records/Quests.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "net/Requests.h"
#include "protocol/Combat.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/LootFirst.h"
#include "ui/hud/death/UICon_Death.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/quests/QuestTapCon.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
constexpr int Patience = 10; // seconds without progress and without a touch, after which the quest is started again
// The same while the character hunts for the goals of the quest. It is longer, since a boss may have just been killed,
// and other monsters lead the character away from its place.
constexpr int HuntPatience = 150;

bool IsHuntingForGoals() {
    return TextDataHolder::GetTextData_QuestInfo().HuntOfStory() && AutoPlay::IsOn();
}

// Whether the quest goes on by itself: a question, a reward or a way is under way.
bool IsStepUnderWay() {
    UIManager& windows = *UIManager::instance;
    // A camera action that was stopped halfway leaves this flag set.
    const bool isFilming = Game()._bCamera_Action && windows._CameraActCo.IsRunning();
    return IsBetweenMaps() || windows.AutoQuestGaugeCoroutine.IsRunning() || isFilming ||
           windows.IsUIConActive(enum_UICon::UICon_Gacha) || windows.IsUIConActive(enum_UICon::UICon_Confirm_Reward) ||
           Requests::IsLocked() || windows.IsPlayerReading();
}

// Counts one more death. Returns how often the character has died during the present quest since the player's last
// touch.
int NoteDeath() {
    static int quest = 0, touch = 0, deaths = 0;
    const int present = Game().mainQuest->iQuestIndex, lastTouch = UIManager::instance->iLastClickTime;
    if (present != quest || lastTouch != touch) deaths = 0;
    quest = present;
    touch = lastTouch;
    return ++deaths;
}

// In the battery-save mode the death screen is closed, so the server is asked directly.
void ReviveAtUsualPlace() {
    UIManager& windows = *UIManager::instance;
    const Ref<UICon_Death> death = windows.Find<UICon_Death>(enum_UICon::UICon_Death);
    if (death && windows.IsUIConActive(enum_UICon::UICon_Death))
        death->ClickResurrection();
    else
        Game().networkMain->Resurrection(CP_Resurrection::AtSafePlace);
}

// Counts for how many seconds the quest has made no progress. It begins anew when the character starts to hunt for the
// goals, and when he has finished.
class Standstill {
public:
    void CountSecond() {
        const bool isTouched = UIManager::instance->WasTouchedSince(Clock::GameTime() - Patience);
        const int before = std::exchange(goals, SumOfCounts(*Game().mainQuest));
        const bool wasHunting = std::exchange(isHunting, IsHuntingForGoals());
        if (isHunting != wasHunting) BeginAnew();
        const bool stands = isHunting ? goals == before && !IsBetweenMaps() : !IsStepUnderWay() && !IsPlayedByHand();
        seconds = stands && !isTouched ? seconds + 1 : 0;
        if (!isTouched) NoteTile();
    }
    bool IsTooLong() const { return seconds >= (isHunting ? HuntPatience : Patience); }
    void BeginAnew() { seconds = 0; }

private:
    // If automatic hunting is off and the character moves or acts, the player controls him by hand, perhaps with keys
    // only.
    bool IsPlayedByHand() const {
        const Ref<PC> own = OwnCharacter();
        if (!own || AutoPlay::IsOn()) return false;
        return own->finaltilexy != tile || Game().playerControl->HaveWeActTarget() != PlayerControl::NoTarget;
    }
    void NoteTile() {
        const Ref<PC> own = OwnCharacter();
        if (own && !AutoPlay::IsOn()) tile = own->finaltilexy;
    }

    int seconds = 0;
    bool isHunting = false; // for the goals
    int goals = 0;          // how much of them was done a second ago
    Int3 tile;              // the character's place a second ago
};

// Waits beside a dead character before he is revived automatically. If the player touches the screen, he gets more time
// to read what has killed him, and the quest doesn't go on by itself.
class WaitBesideDead {
public:
    WaitBesideDead() {
        const bool wasQuesting = Game().bautoQuest;
        if (wasQuesting || AutoPlay::IsOn()) patience = Patience;
        if (wasQuesting) questsOn = NoteDeath() <= Tries;
    }
    void HearTouch() {
        const int lastTouch = UIManager::instance->iLastClickTime;
        if (lastTouch == touch) return;
        touch = lastTouch;
        waited = 0;
        patience = PatienceAtDevice;
        questsOn = false;
    }
    // True when the time is over. Until the server has revived the character, it is over again and again.
    bool CountSecond() {
        ++waited;
        return waited % patience == 0;
    }
    bool LeadsBackToQuest() const { return questsOn; }

private:
    static constexpr int PatienceAtDevice = 60;
    // Deaths after which a quest isn't tried any more. Each costs experience, and the quest may be too hard.
    static constexpr int Tries = 3;
    int patience = PatienceAtDevice, waited = 0; // seconds
    bool questsOn = false;
    int touch = UIManager::instance->iLastClickTime;
};
} // namespace

bool IsBetweenMaps() {
    return Game().networkMain->currentOrder == ProcessOrder::mapLoad || LoadingUIManager::IsLoadingScreenPlaying();
}

void KeepQuesting(BaseScreenUI& screen) {
    static constexpr const char* Name = "KeepQuesting";
    screen.CancelDelayed(Name);
    screen.Repeat(Name, 1, 1, [&screen, standstill = Standstill()]() mutable {
        if (!Game().bautoQuest) return screen.CancelDelayed(Name);
        standstill.CountSecond();
        if (!standstill.IsTooLong() || !screen.questTapCon) return;
        standstill.BeginAnew();
        Log::Info("The automatic quest is taken up again");
        screen.questTapCon->ClickMainQuest();
    });
}

static const int livesOn = FieldNews::Died.Add([](Character& who) {
    if (const Ref<BaseScreenUI> screen = who.myType == CharacterType::YOU ? MainScreen() : nullptr)
        ComeBackAlone(*screen);
});
void ComeBackAlone(BaseScreenUI& screen) {
    static constexpr const char* Name = "ComeBackAlone";
    screen.CancelDelayed(Name);
    // In a party dungeon the player can't decide alone when to come back, and from sieges RisesInSiege brings him back.
    if (IsOnMap(enum_MapType::PartyDungeon) || IsOnCastleMap()) return;
    screen.Repeat(Name, 1, 1, [&screen, wait = WaitBesideDead()]() mutable {
        const Ref<PC> own = OwnCharacter();
        if (!own || IsBetweenMaps() || Requests::IsLocked()) return;
        wait.HearTouch();
        if (own->deadOrAlive == DeadOrAlive::DEAD) {
            if (wait.CountSecond()) ReviveAtUsualPlace();
            return;
        }
        if (wait.LeadsBackToQuest()) {
            Log::Info("The automatic quest goes on after a death");
            screen.AutoQuestStart();
        }
        screen.CancelDelayed(Name);
    });
}

static Routine GoOnAfterReading(std::function<void()> step) {
    co_await Until([] { return !Game().bautoQuest || !UIManager::instance->IsPlayerReading(); });
    if (Game().bautoQuest && MainScreen()) step();
}
void WhenNobodyReads(const std::function<void()>& step) {
    if (!Game().bautoQuest || !UIManager::instance->IsPlayerReading()) return step();
    UIManager::instance->Start(GoOnAfterReading(step));
}
void WhenStoryMayGoOn(const std::function<void()>& step) {
    WhenNobodyReads([step] { OnceLootIsTaken(step); });
}

static Routine GoToVillageAndAsk(int quest, std::function<void()> ask) {
    constexpr float LongestWay = 20;
    if (const Ref<BaseScreenUI> screen = MainScreen()) screen->ReleaseAllToggle();
    if (Game().networkMain->GoToVillage()) {
        const float latest = Clock::RealTime() + LongestWay;
        co_await Until([latest] { return (IsInVillage() && !IsBetweenMaps()) || Clock::RealTime() > latest; });
    }
    if (Game().mainQuest && Game().mainQuest->iQuestIndex == quest) ask();
}
void AskInVillage(int quest, std::function<void()> ask) {
    UIManager::instance->Start(GoToVillageAndAsk(quest, std::move(ask)));
}
