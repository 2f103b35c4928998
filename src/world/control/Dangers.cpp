#include "world/control/Dangers.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/world/Lines.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/state/HitsUntilGone.h"
#include "game/state/OwnState.h"
#include "map/StepsBetween.h"
#include "protocol/enums/Combat.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "world/FieldNews.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/PlacesToGo.h"
#include "world/Visitors.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

#include <queue>

COMPONENT(Dangers, Component, FIELDS(), ACTIONS())

Dangers& Dangers::Get() {
    SceneObject& owner = Game().playerControl->Object();
    Ref<Dangers> dangers = owner.GetComponent<Dangers>();
    if (!dangers) dangers = owner.AddComponent<Dangers>();
    return *dangers;
}

// --- What comes

float Dangers::FindGround(Danger& danger, const Int3& there, const _TextData_SKillInfo_New& skill) {
    float seconds = 0;
    for (const SkillEffect& effect : skill.SkillEffectList) {
        const Skill_Option_Harvolen does = effect._EffectType;
        seconds = std::max(seconds, static_cast<float>(effect._EffectTime) / 1000);
        const bool isAround = does == Skill_Option_Harvolen::ATTACK_RANGE_MYSELF;
        if (!isAround && does != Skill_Option_Harvolen::ATTACK_RANGE_TARGET) continue;
        const int tiles = TruncateToInt<int>(_TextData_SKillInfo_New::GetFormulaValue(effect));
        if (!isAround && danger.Tiles >= 0) { // all around itself, but where the other one stands
            danger.Light = there;
            danger.LightTiles = tiles;
            continue;
        }
        danger.Middle = isAround ? danger.By->finaltilexy : there;
        danger.Tiles = tiles;
    }
    return seconds;
}

void Dangers::Expect(const Ref<Character>& by, const Ref<Character>& at, const _TextData_SKillInfo_New& skill) {
    Danger danger{.By = by, .Name = skill.Skill_Name, .Tiles = -1, .Begins = Clock::GameTime()};
    const float seconds = FindGround(danger, at->finaltilexy, skill);
    if (seconds <= 0) return;
    constexpr float Late = 0.4f; // that the news of it can be: who goes back at once would still be hit
    danger.Strikes = danger.Begins + seconds;
    danger.Ends = danger.Strikes + Late;
    constexpr float AnotherFight = 20; // seconds without anything like that
    if (std::abs(danger.Begins - lastEnds) > AnotherFight) fightBegan = by->finaltilexy;
    lastEnds = danger.Ends;
    Mark(danger);
    const auto* npc = dynamic_cast<const NPC*>(by.Get());
    const bool hurtsLittle = npc && npc->Row() && !npc->Row()->IsBossType() && !IsVisitor(*npc->Row());
    if (hurtsLittle) return dangers.Add(std::move(danger)); // nobody has to hear of it
    boss = by;
    bossEnds = danger.Ends;
    dangers.Add(std::move(danger));
    wayOut.NoteBlow();
    if (hasToldHunter || !IsThreatened() || !AutoPlay::IsOn()) return;
    hasToldHunter = true;
    GameScreen::Toast(GameMain::GetTranslationFile("UI.DANGER.AUTO"));
}

static Ref<LineRenderer> AddSquare(const char* name, float nearer, const Color& rim, const Color& fill) {
    const Ref<LineRenderer> square = SceneObject::Create(name, nullptr)->AddComponent<LineRenderer>();
    square->IsClosed = true;
    square->Nearer = nearer;
    square->StartColor = square->EndColor = rim;
    square->Fill = fill;
    return square;
}
void Dangers::Mark(Danger& danger) {
    constexpr float OnGround = -20, OverDanger = -19;
    if (danger.Tiles >= 0) {
        const Color rim = Color::Bytes(255, 84, 60), red = Color::Bytes(255, 60, 40);
        danger.Edge = AddSquare("Danger", OnGround, rim, red.WithAlpha(0.22f));
        danger.Inside = AddSquare("Danger", OnGround, rim, red.WithAlpha(0.38f)); // it grows until the blow comes
        Draw(danger.Edge, danger.Middle, danger.Tiles);
    }
    if (danger.LightTiles >= 0) {
        const Color rim = Color::Bytes(255, 236, 150), green = Color::Bytes(120, 255, 130);
        danger.Safe = AddSquare("Light", OverDanger, rim, green.WithAlpha(0.5f));
        Draw(danger.Safe, danger.Light, danger.LightTiles);
    }
}

void Dangers::Draw(const Ref<LineRenderer>& line, const Int3& middle, int tiles, float part) {
    const auto middleOf = [](const Int3& tile) { return Game().ComputePosition(Game().CelltoWorld(tile)); };
    const float reach = (static_cast<float>(tiles) + 0.5f) * part;
    const Vector3 at = middleOf(middle), across = (middleOf({middle.X + 1, middle.Y}) - at) * reach,
                  along = (middleOf({middle.X, middle.Y + 1}) - at) * reach;
    line->Points = {at - across - along, at + across - along, at + across + along, at - across + along};
    line->StartWidth = line->EndWidth = 0.07f;
}

void Dangers::Clear(Danger& danger) {
    if (danger.Edge) SceneObject::Destroy(&danger.Edge->Object());
    if (danger.Inside) SceneObject::Destroy(&danger.Inside->Object());
    if (danger.Safe) SceneObject::Destroy(&danger.Safe->Object());
}

void Dangers::FindEmbers() {
    embers.Clear();
    if (dangers.Empty()) {
        kindled = 0;
        return;
    }
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
        const auto* npc = dynamic_cast<const NPC*>(object.Get());
        if (npc && npc->Index() == EmberInField && npc->deadOrAlive != DeadOrAlive::DEAD)
            embers.Add({npc->finaltilexy, npc->Object().Position()});
    }
    kindled = std::max(kindled, embers.Count());
}

bool Dangers::IsOver(const Danger& danger) {
    const float now = Clock::GameTime();
    return now >= danger.Ends || now < danger.Begins || !danger.By || danger.By->deadOrAlive == DeadOrAlive::DEAD ||
           danger.By->WhyNotUseSkill() != 0; // who is made dizzy, say, breaks it off
}

void Dangers::Step() {
    FindEmbers();
    NoteOwnWay();
    for (Danger& danger : dangers)
        if (IsOver(danger)) Clear(danger);
    const bool hasEnded = dangers.RemoveAll(IsOver) > 0;
    for (const Danger& danger : dangers) {
        if (!danger.Inside) continue;
        const float part = (Clock::GameTime() - danger.Begins) / (danger.Strikes - danger.Begins);
        Draw(danger.Inside, danger.Middle, danger.Tiles, std::min(part, 1.f));
    }
    GoOnWhenDone(hasEnded && dangers.Empty());
}

void Dangers::NoteOwnWay() {
    const bool isThreatened = IsThreatened();
    if (isThreatened && !wasThreatened) staysOut = false;
    if (!isThreatened && wasThreatened && !dangers.Empty() && !AutoPlay::IsOn()) staysOut = true;
    wasThreatened = isThreatened;
}

void Dangers::GoOnWhenDone(bool haveAllEnded) {
    const bool isSafe = haveAllEnded && IsStandingAside();
    const bool areAllOut = staysThere && !HasPlacesToGo();
    const bool isEmberOut = sought && std::ranges::find(embers, *sought, &Ember::Tile) == embers.end();
    if (!isSafe && !areAllOut && !isEmberOut) return;
    if (areAllOut) staysThere = false; // another danger may last on
    if (isEmberOut) sought.reset();
    if (isSafe) LetGo();
    Game().playerControl->ContinueAct();
}

bool Dangers::HasPlacesToGo() const {
    if (dangers.Empty()) return false;
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
        const auto* npc = dynamic_cast<const NPC*>(object.Get());
        if (npc && npc->deadOrAlive != DeadOrAlive::DEAD && npc->Row() && IsPlaceToGo(*npc->Row())) return true;
    }
    return false;
}
void Dangers::StayWhereLed() {
    sought.reset();
    if (!AutoPlay::IsOn() && HasPlacesToGo()) staysThere = true;
}

std::string Dangers::What() const {
    if (dangers.Empty()) return "";
    const Danger& last = dangers.Last();
    const bool isOfEmbers = kindled > 0 && last.Tiles < 0;
    const std::string what =
        isOfEmbers ? fmt::format("{} {}/{}", last.Name, kindled - embers.Count(), kindled) : last.Name;
    const HitsUntilGone& visitor = OwnState<HitsUntilGone>();
    if (!last.By || last.By->unique != visitor.Unique || visitor.Left <= 0) return what;
    return fmt::format("{} · {}", what,
                       GameMain::GetTranslationFile("UI.DANGER.HITS_LEFT", "<HITS>", ToText(visitor.Left)));
}
bool Dangers::IsBossFight() const {
    constexpr float Rest = 12; // seconds, between two moves at most
    return boss && boss->deadOrAlive != DeadOrAlive::DEAD && std::abs(Clock::GameTime() - bossEnds) < Rest;
}
bool Dangers::IsFrom(const Character& who) const {
    return std::ranges::any_of(dangers, [&](const Danger& danger) { return danger.By && &*danger.By == &who; });
}
bool Dangers::IsMarked(const Int3& tile) const {
    return std::ranges::any_of(dangers, [&](const Danger& danger) {
        return StepsBetween(tile, danger.Middle) <= danger.Tiles &&
               StepsBetween(tile, danger.Light) > danger.LightTiles;
    });
}
bool Dangers::LeadsInto(const _TextData_SKillInfo_New& skill, const Int3& foe) const {
    const auto rushes = [](const SkillEffect& effect) { return effect._EffectType == Skill_Option_Harvolen::RUSH; };
    return std::ranges::any_of(skill.SkillEffectList, rushes) && // it ends beside him
           std::ranges::any_of(
               dangers, [&](const Danger& danger) { return StepsBetween(foe, danger.Middle) <= danger.Tiles + 1; });
}
bool Dangers::IsThreatened() const {
    const Ref<PC> own = OwnCharacter();
    return own && own->deadOrAlive == DeadOrAlive::ALIVE && IsMarked(own->finaltilexy);
}

// --- The way out

static constexpr float Wait = 3; // seconds between two ways out

float Dangers::WayOut::ReadyIn() const {
    const float left = readyAt - Clock::GameTime();
    return left <= Wait ? std::max(left, 0.f) : 0; // the clock may have begun anew
}
void Dangers::WayOut::Use(bool mustRest) {
    hasAnswered = true;
    if (mustRest) readyAt = Clock::GameTime() + Wait;
}
// One press by mistake leaves time for the blow that may come just then; more of them in a row don't.
void Dangers::WayOut::Waste(bool mustRest) {
    constexpr float First = 1, Forgotten = 6;
    hasAnswered = false;
    if (!mustRest) return;
    const float now = Clock::GameTime();
    if (std::abs(now - lastWasted) > Forgotten) wasted = 0;
    lastWasted = now;
    ++wasted;
    const float pause = std::min(First * static_cast<float>(wasted), Wait);
    readyAt = now + std::max(ReadyIn(), pause);
}
void Dangers::WayOut::NoteBlow() {
    if (hasAnswered) readyAt = 0;
    hasAnswered = false;
}

void Dangers::LetGo() {
    isLeaving = staysOut = staysThere = false;
    sought.reset();
}
void Dangers::NotePress() {
    const bool keepsOut = IsStandingAside() && !dangers.Empty();
    LetGo();
    staysOut = keepsOut;
}
bool Dangers::IsInWay(const Int3& next) const {
    // A hunt by itself steps out of no such ground, but neither does it run into what a boss has marked.
    const bool hunts = AutoPlay::IsOn() && !IsStandingAside() && !IsBossFight();
    return !hunts && !HasPlacesToGo() && IsMarked(next) && !IsThreatened();
}
void Dangers::StepAside() {
    if (isLeaving) return; // pressed twice
    const bool isThreatened = IsThreatened();
    if (isThreatened && ReadyIn() > 0) return;
    const bool mustRest = !HasPlacesToGo();
    if (!isThreatened) {
        wayOut.Waste(mustRest);
        return GoToEmber();
    }
    wayOut.Use(mustRest);
    sought.reset();
    isLeaving = true;
    Game().playerControl->ContinueAct();
}
bool Dangers::OffersEmber() const {
    const Ref<PC> own = OwnCharacter();
    return !embers.Empty() && own && own->deadOrAlive == DeadOrAlive::ALIVE && !IsThreatened();
}
void Dangers::GoToEmber() {
    if (!OffersEmber()) return;
    const Int3 from = Game().playerControl->GetValidMyPos();
    StayWhereLed(); // until all are out
    sought =
        std::ranges::min_element(embers, {}, [&](const Ember& ember) { return StepsBetween(ember.Tile, from); })->Tile;
    Game().playerControl->ContinueAct();
}
static const int letsGo = PlayerControl::Pressed.Add([] {
    if (GameMain::Instance && Game().playerControl) Dangers::Get().NotePress();
});

std::optional<Int3> Dangers::WayTo(const Int3& from, const std::function<bool(const Int3&)>& isMeant) const {
    constexpr int Farthest = 12;
    struct Way {
        Int3 First; // step on it
        int Steps = 0;
    };
    std::map<std::pair<int, int>, Way> ways;
    const auto wayTo = [&](const Int3& tile) { return ways.at({tile.X, tile.Y}); };
    const auto strays = [&](const Int3& tile) { // how far the fight would, squared
        const Int3 off = tile - fightBegan;
        return off.X * off.X + off.Y * off.Y;
    };
    std::optional<Int3> best;
    std::queue<Int3> open;
    ways[{from.X, from.Y}] = {from};
    for (open.push(from); !open.empty(); open.pop()) {
        const Int3 at = open.front();
        const Way way = wayTo(at);
        if (best && way.Steps > wayTo(*best).Steps) break;
        if (isMeant(at)) {
            if (!best || strays(at) < strays(*best)) best = at;
            continue;
        }
        for (const auto& [x, y] : {std::pair(1, 0), {0, 1}, {-1, 0}, {0, -1}, {1, 1}, {-1, 1}, {-1, -1}, {1, -1}}) {
            const Int3 next(at.X + x, at.Y + y);
            if (StepsBetween(next, from) > Farthest || !Game().IsTileAvailable(next)) continue;
            const bool isNew =
                ways.try_emplace({next.X, next.Y}, Way{at == from ? next : way.First, way.Steps + 1}).second;
            if (isNew) open.push(next);
        }
    }
    return best ? std::optional(wayTo(*best).First) : std::nullopt;
}

static constexpr float Pause = 0.1f; // until he tries again

bool Dangers::LeadsToEmber() {
    PlayerControl& control = *Game().playerControl;
    const Int3 from = control.GetValidMyPos();
    const std::optional<Int3> next = WayTo(from, [&](const Int3& at) { return StepsBetween(at, *sought) <= 1; });
    if (!next) {
        sought.reset();
        return false;
    }
    if (*next == from || !control.StepTo(*next)) control.DelayedContinueAct_Delay(Pause); // it goes out in a moment
    return true;
}
bool Dangers::CanFightFromHere() const {
    PlayerControl& control = *Game().playerControl;
    if (!control.CheckArrived_New()) return false;
    const int reserved = Game().i32_ToBeUsedAtkSID;
    const Ref<Clickable> foe = control.GetClickedTarget();
    const _TextData_SKillInfo_New* skill =
        reserved != 0 ? TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(reserved) : nullptr;
    return !skill || !foe || !LeadsInto(*skill, foe->finaltilexy);
}
bool Dangers::Leads() {
    if (sought && LeadsToEmber()) return true;
    PlayerControl& control = *Game().playerControl;
    const bool fights = control.HaveWeActTarget() > PlayerControl::TileTarget;
    const bool keepsOut = fights && (staysOut || staysThere); // who doesn't fight may walk where he likes
    if (!isLeaving && !keepsOut) return false;
    const Int3 from = control.GetValidMyPos();
    const std::optional<Int3> next = WayTo(from, [&](const Int3& at) { return !IsMarked(at); });
    if (!next) {
        isLeaving = false;
        return false;
    }
    const bool isOut = *next == from;
    if (isOut && fights && CanFightFromHere()) return false;
    if (isOut || !control.StepTo(*next)) control.DelayedContinueAct_Delay(Pause);
    return true;
}
