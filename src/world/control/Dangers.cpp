/*
 * Keeps a list of announced blows from the moment an attack begins until shortly after it is due,
 * and answers questions about them. Expect adds an entry together with its marks. Each frame Step
 * counts the embers, drops the entries that are over and moves the remaining marks on; escape gets
 * its turn both before and after the dropping. The entries hold the tiles as they were when the
 * attack began, so marked ground doesn't follow a target that walks on. What and Whose speak of
 * the entry added last, while the questions about tiles look at all entries.
 */
#include "world/control/Dangers.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "game/state/HitsUntilGone.h"
#include "game/state/OwnState.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Combat.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "world/FieldNews.h"
#include "world/FirstShape.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/PlacesToGo.h"
#include "world/Visitors.h"
#include "world/auto/AutoPlay.h"
#include "world/control/BesideControl.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Dangers, Component, FIELDS(), ACTIONS())

Dangers& Dangers::Get() {
    return BesideControl<Dangers>();
}

// How long the skill announces itself; 0 if it doesn't.
static float SecondsUntilHit(const _TextData_SKillInfo_New& skill) {
    // Effect times are in milliseconds, and the longest one counts: 800 and 1500 give 1.5 seconds.
    int longest = 0;
    for (const SkillEffect& effect : skill.SkillEffectList) longest = std::max(longest, effect._EffectTime);
    return static_cast<float>(longest) / 1000;
}

void Dangers::MarkGround(Danger& danger, const Character& at, const _TextData_SKillInfo_New& skill) {
    StruckGround& ground = danger.Ground;
    // All effects add to the same ground, so it has to be complete before MiddleOf and Show use
    // it.
    for (const SkillEffect& effect : skill.SkillEffectList) ground.Read(effect._EffectType, effect._EffectFormula);
    danger.Target = at.finaltilexy;
    danger.Middle = ground.MiddleOf(danger.By->finaltilexy, danger.Target);
    danger.Marks.Show(ground, danger.Middle, danger.Target);
    // The target can be a torch, and others may burn nearby that protect nobody: an arrow tells which one does. A
    // monster that spares those beside itself needs none.
    constexpr float Above = 0.3f;
    if (ground.SparesTarget() && &at != danger.By.Get())
        danger.Marks.PointTo(at.topPos->Position() + Vector3::Up * Above);
}

void Dangers::Expect(const Ref<Character>& by, const Ref<Character>& at, const _TextData_SKillInfo_New& skill) {
    const float seconds = SecondsUntilHit(skill);
    // This also keeps Strikes later than Begins, by whose difference Step divides.
    if (seconds <= 0) return;
    Danger danger{.By = by, .Name = skill.Skill_Name, .Begins = Clock::GameTime()};
    // Seconds by which the message of a hit can be late; until then it is dangerous to go back.
    constexpr float Late = 0.4f;
    danger.Strikes = danger.Begins + seconds;
    danger.Ends = danger.Strikes + Late;
    constexpr float AnotherFight = 20; // seconds without anything like that
    // Has to come before lastEnds is overwritten. If the last blow ended at 100, one that begins
    // at 115 belongs to the same fight, and one at 121 starts a new one. The initial -1000 makes
    // the very first danger a new fight.
    if (danger.Begins - lastEnds > AnotherFight) fightBegan = by->finaltilexy;
    lastEnds = danger.Ends;
    MarkGround(danger, *at, skill);
    // The entry is moved away here, so the code below uses `by`. NoteBoss has to come later,
    // because it asks IsThreatened, which must already know this danger.
    dangers.Add(std::move(danger));
    const Ref<NPC> monster = by.As<NPC>();
    const _TextData_NPCInfo_New* row = monster ? monster->Row() : nullptr;
    if (row && (row->IsBossType() || IsVisitor(*row))) NoteBoss(monster);
}

void Dangers::NoteBoss(const Ref<NPC>& boss) {
    bossFight.Notice(boss, lastEnds);
    escape.BossAnnounces();
    // The flag is set only when the hint is really shown; a blow that misses the character, or one
    // outside automatic hunting, doesn't use it up.
    if (hasToldHunter || !IsThreatened() || !AutoPlay::IsOn()) return;
    hasToldHunter = true;
    ToastWords("UI.DANGER.AUTO");
}

void Dangers::FindEmbers() {
    embers.Clear();
    // The highest count belongs to one unbroken run of dangers. Without this reset the next run
    // would start with embers that seem to be out already.
    if (dangers.Empty()) {
        kindled = 0;
        return;
    }
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
        const auto* npc = dynamic_cast<const NPC*>(object.Get());
        if (npc && npc->Index() == EmberInField && npc->deadOrAlive != DeadOrAlive::DEAD)
            embers.Add({npc->finaltilexy, npc->Object().Position()});
    }
    // If four embers burn and one goes out, this stays 4 while the list has 3, and What shows 1 of
    // 4.
    kindled = std::max(kindled, embers.Count());
}

bool Dangers::IsOver(const Danger& danger) {
    return Clock::GameTime() >= danger.Ends || !danger.By || danger.By->deadOrAlive == DeadOrAlive::DEAD ||
           danger.By->StatesAgainstSkills() != 0; // a monster that is stunned, for example, breaks off its attack
}

void Dangers::Step() {
    // Still sees the dangers of the last frame, so the embers are cleared one frame after the last
    // danger has gone.
    FindEmbers();
    escape.NoteOwnWay(*this);
    bossFight.Step();
    // The marks are removed while their entry still exists; the same test then picks the entries
    // to drop.
    for (Danger& danger : dangers)
        if (IsOver(danger)) danger.Marks.Remove();
    dangers.RemoveAll(IsOver);
    for (Danger& danger : dangers) {
        // With Begins 10 and Strikes 12, the part is 0.5 at 11. Between Strikes and Ends it would
        // exceed 1, hence the limit below.
        const float part = (Clock::GameTime() - danger.Begins) / (danger.Strikes - danger.Begins);
        danger.Marks.Step(std::min(part, 1.f));
    }
    // Comes after the removal, so that the end of the last danger is noticed in the same frame.
    escape.GoOnWhenDone(*this);
}

bool Dangers::HavePlacesToGo() const {
    if (dangers.Empty()) return false;
    // Searches the field anew instead of using the embers found by Step, since IsPlaceToGo decides
    // here.
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
        const auto* npc = dynamic_cast<const NPC*>(object.Get());
        if (npc && npc->deadOrAlive != DeadOrAlive::DEAD && IsPlaceToGo(npc->Index())) return true;
    }
    return false;
}

std::string Dangers::What() const {
    if (dangers.Empty()) return "";
    const Danger& last = dangers.Last();
    // The count of embers is shown only when the last attack marks no ground of its own.
    const bool isOfEmbers = kindled > 0 && !last.Ground.IsThere();
    const std::string what =
        isOfEmbers ? last.Name + " " + GoalCountText(kindled - embers.Count(), kindled, OutOf::Tight) : last.Name;
    const HitsUntilGone& visitor = OwnState<HitsUntilGone>();
    // The hits left are known for one visitor, so they are added only if it is the attacker.
    if (!last.By || last.By->unique != visitor.Unique || visitor.Left <= 0) return what;
    return what + BetweenFacts + GameMain::GetTranslationFile("UI.DANGER.HITS_LEFT", "<HITS>", ToText(visitor.Left));
}
std::string Dangers::Whose() const {
    if (dangers.Empty() || !dangers.Last().Ground.IsThere()) return "";
    const auto* npc = dynamic_cast<const NPC*>(dangers.Last().By.Get());
    const auto* row = npc ? TextDataHolder::GetTextData_NPCInfo().Find(FirstShape::Of(*npc)) : nullptr;
    return row ? row->GetNPCName() : "";
}
bool Dangers::IsFrom(const Character& who) const {
    return std::ranges::any_of(dangers, [&](const Danger& danger) { return danger.By && &*danger.By == &who; });
}
bool Dangers::HaveMarkedGround() const {
    return std::ranges::any_of(dangers, [](const Danger& danger) { return danger.Ground.IsThere(); });
}
bool Dangers::IsMarked(const Int3& tile) const {
    // One danger is enough: a tile that one blow spares can still be hit by another. A tile stays
    // marked until Ends, thus also for the 0.4 seconds after Strikes.
    return std::ranges::any_of(
        dangers, [&](const Danger& danger) { return danger.Ground.Hits(danger.Middle, danger.Target, tile); });
}
bool Dangers::LeadsInto(const _TextData_SKillInfo_New& skill, const Int3& foe) const {
    const auto rushes = [](const SkillEffect& effect) { return effect._EffectType == Skill_Option_Harvolen::RUSH; };
    // The foe's own tile needn't be hit; the 1 is a margin, because the rush ends beside him.
    return std::ranges::any_of(skill.SkillEffectList, rushes) && // such a skill ends beside the foe
           std::ranges::any_of(dangers,
                               [&](const Danger& danger) { return danger.Ground.Hit().Has(danger.Middle, foe, 1); });
}
bool Dangers::IsThreatened() const {
    const Ref<PC> own = OwnCharacter();
    return own && own->deadOrAlive == DeadOrAlive::ALIVE && IsMarked(own->finaltilexy);
}
