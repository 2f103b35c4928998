#include "ui/hud/QuestingAlone.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/ui/Toggle.h"
#include "game/records/QuestCounts.h"
#include "game/records/Quests.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "net/Requests.h"
#include "protocol/Combat.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/death/UICon_Death.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/quests/QuestTapCon.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
constexpr int Patience = 10; // seconds without a step, and without a touch of the player
// The same while it hunts. A boss may have been slain just before, and other monsters lead away from its place.
constexpr int HuntPatience = 150;
constexpr int LootReach = 8; // tiles

bool IsBetweenMaps() {
    return Game().networkMain->currentOrder == ProcessOrder::mapLoad || LoadingUIManager::IsLoadingScreenPlaying();
}

bool IsHuntingForGoals() {
    return TextDataHolder::GetTextData_QuestInfo().HuntOfStory() && IsHuntingAlone();
}

// Whether the next step comes by itself: a question, a reward or a way is under way, or the goals are being hunted for.
bool IsQuesting() {
    UIManager& windows = *UIManager::instance;
    // A camera that was stopped halfway leaves its mark standing.
    const bool isFilming = Game()._bCamera_Action && windows._CameraActCo.IsRunning();
    return IsBetweenMaps() || windows.AutoQuestGaugeCoroutine.IsRunning() || isFilming ||
           windows.IsUIConActive(enum_UICon::UICon_Gacha) || windows.IsUIConActive(enum_UICon::UICon_Confirm_Reward) ||
           Requests::IsLocked() || windows.IsPlayerReading() || IsHuntingForGoals();
}

// How often the character has died now on the present quest without a touch of the player.
int CountDeath() {
    static int quest = 0, touch = 0, deaths = 0;
    const int present = Game().mainQuest->iQuestIndex, lastTouch = UIManager::instance->iLastClickTime;
    if (present != quest || lastTouch != touch) deaths = 0;
    quest = present;
    touch = lastTouch;
    return ++deaths;
}

// The screen of the dead closes by itself while the battery is saved.
void ReviveAtUsualPlace() {
    UIManager& windows = *UIManager::instance;
    const Ref<UICon_Death> death = windows.Find<UICon_Death>(enum_UICon::UICon_Death);
    if (death && windows.IsUIConActive(enum_UICon::UICon_Death))
        death->ClickResurrection();
    else
        Game().networkMain->Resurrection(CP_Resurrection::AtSafePlace);
}

// For how many seconds the quest hasn't got any further.
class Standstill {
public:
    void CountSecond() {
        const bool isTouched = UIManager::instance->iLastClickTime + Patience > static_cast<int>(Clock::GameTime());
        const bool stands = !isTouched && !IsPlayedByHand() && !IsQuesting();
        withoutStep = stands ? withoutStep + 1 : 0;
        if (!isTouched) NoteTile();
        const int now = SumOfCounts(*Game().mainQuest);
        const bool huntsInVain = !isTouched && now == goals && !IsBetweenMaps() && IsHuntingForGoals();
        huntedInVain = huntsInVain ? huntedInVain + 1 : 0;
        goals = now;
    }
    bool IsTooLong() const { return withoutStep >= Patience || huntedInVain >= HuntPatience; }
    void BeginAnew() { withoutStep = huntedInVain = 0; }

private:
    // Whoever has switched hunting off plays by hand, perhaps without the mouse.
    bool IsPlayedByHand() const {
        const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
        if (!own || IsHuntingAlone()) return false;
        return own->finaltilexy != tile || Game().playerControl->HaveWeActTarget() != PlayerControl::NoTarget;
    }
    void NoteTile() {
        const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
        if (own && !IsHuntingAlone()) tile = own->finaltilexy;
    }

    int withoutStep = 0, huntedInVain = 0;
    int goals = 0; // what counted towards them a second ago
    Int3 tile;     // where the character was then
};

// The seconds beside a dead character. Who touches the screen meanwhile takes over: he gets the time of somebody who
// reads what has struck him down, and quests don't go on by themselves.
class WaitBesideDead {
public:
    WaitBesideDead() {
        if (Game().bautoQuest || IsHuntingAlone()) patience = Patience;
    }
    void HearTouch() {
        const int lastTouch = UIManager::instance->iLastClickTime;
        if (lastTouch == touch) return;
        touch = lastTouch;
        waited = 0;
        patience = PatienceAtDevice;
        questsOn = false;
    }
    void CountSecond() { ++waited; }
    bool IsLongEnough() const { return waited % patience == 0; } // again and again, until the server has revived it
    bool LeadsBackToQuest() const { return questsOn; }

private:
    static constexpr int PatienceAtDevice = 60;
    static constexpr int Tries = 3; // each death costs experience: a quest that is too hard isn't tried for ever
    int patience = PatienceAtDevice, waited = 0;
    bool questsOn = Game().bautoQuest && CountDeath() <= Tries;
    int touch = UIManager::instance->iLastClickTime;
};
} // namespace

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
    // There it isn't up to the player alone.
    if (IsOnMap(enum_MapType::PartyDungeon) || IsOnCastleMap()) return;
    screen.Repeat(Name, 1, 1, [&screen, wait = WaitBesideDead()]() mutable {
        const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
        if (!own || IsBetweenMaps() || Requests::IsLocked()) return;
        wait.HearTouch();
        if (own->deadOrAlive == DeadOrAlive::DEAD) {
            wait.CountSecond();
            if (wait.IsLongEnough()) ReviveAtUsualPlace();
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

bool IsHuntingAlone() {
    const Ref<BaseScreenUI> screen = MainScreen();
    return screen && screen->Toggle_Auto && screen->Toggle_Auto->IsOn();
}

static Ref<Clickable> LootNearby() {
    return !Game().bautoQuest && Game().autoPlay ? Game().autoPlay->FindItem(LootReach) : nullptr;
}
// Whoever touches the screen meanwhile picks up himself. What doesn't fit into the bag stays, as does what he leaves.
static Routine PickUp(std::function<void()> then) {
    constexpr float Look = 0.5f, ForEach = 10, ForAll = 45; // seconds
    const float latest = Clock::GameTime() + ForAll;
    const auto isTouched = [asked = static_cast<int>(Clock::GameTime())] {
        return UIManager::instance->iLastClickTime > asked + 1; // the finger that has asked for it is lifted later
    };
    Ref<Clickable> tried;
    float givesUp = 0; // the time for the one that is tried
    while (MainScreen() && !IsBetweenMaps()) {
        const Ref<Clickable> loot = LootNearby();
        if (!loot) break;
        if (loot != tried) givesUp = std::min(Clock::GameTime() + ForEach, latest);
        tried = loot;
        if (Clock::GameTime() >= givesUp) break;
        PlayerControl& control = *Game().playerControl;
        if (!isTouched() && control.targetclickable != loot) {
            control.SetClickedTarget(loot);
            control.ItemPickUpToggle(true);
        }
        co_await Seconds(Look);
    }
    if (MainScreen()) then();
}
void AfterLoot(std::function<void()> then) {
    if (!LootNearby()) return then();
    UIManager::instance->Start(PickUp(std::move(then)));
}

// Nobody is asked who reads something, nor who has asked for the way himself.
static Routine AskInTurn(std::function<void()> ask, std::function<bool()> isMeant) {
    while (isMeant() && UIManager::instance->HasOpenWindow()) co_await NextFrame();
    if (isMeant()) ask();
}
void OnceLootIsTaken(std::function<void()> ask) {
    if (!LootNearby()) return ask();
    const auto moment = [] {
        return std::tuple(Game().mainQuest->iQuestIndex, Game().mainQuest->bProgress, Game().MyMapIndex,
                          Game().bautoQuest);
    };
    const auto isMeant = [moment, before = moment()] {
        return MainScreen() && moment() == before && !IsBetweenMaps() &&
               !UIManager::instance->IsUIConActive(enum_UICon::UICon_Confirm_Cost);
    };
    AfterLoot([ask = std::move(ask), isMeant] { UIManager::instance->Start(AskInTurn(ask, isMeant)); });
}

static Routine GoToVillageAndAsk(int quest, std::function<void()> ask) {
    constexpr float LongestWay = 20;
    const List<_TextData_WarpInfo*>& villages = TextDataHolder::GetTextData_WarpInfo().VillageWarpList;
    if (const Ref<BaseScreenUI> screen = MainScreen()) screen->ReleaseAllToggle();
    if (!IsInVillage() && !villages.Empty() && Game().TryWarp(villages[0]->iWarp_Index) == 0) {
        Game().networkMain->UIWarp(villages[0]->iWarp_Index);
        const float latest = Clock::RealTime() + LongestWay;
        co_await Until([latest] { return (IsInVillage() && !IsBetweenMaps()) || Clock::RealTime() > latest; });
    }
    if (Game().mainQuest && Game().mainQuest->iQuestIndex == quest) ask();
}
void AskInVillage(int quest, std::function<void()> ask) {
    UIManager::instance->Start(GoToVillageAndAsk(quest, std::move(ask)));
}
