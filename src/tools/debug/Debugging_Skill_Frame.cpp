/*
 * Feeds made-up appear, skill and disappear data into the client's own field and network handlers.
 * AddCharacter enters each dummy in liveFieldDic, and the waves and the battle draw users and
 * targets from its keys, so ForgetGone drops ids that the field no longer has. A skill can be
 * drawn only after SortSkills has filled the two lists, which the entry points see to when a list
 * is empty. Repeated work runs in routines whose handles double as the sign that they run: one
 * that finishes by itself clears its handle, and the others are ended through End.
 */
#include "tools/debug/Debugging_Skill_Frame.h"

#include "engine/Clock.h"
#include "engine/Numbers.h"
#include "engine/Random.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/BuffRecords.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Combat.h"
#include "protocol/PackedDetails.h"
#include "protocol/PackedValues.h"
#include "protocol/World.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_PCInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tools/debug/UIManager_Debuing.h"
#include "ui/framework/UIManager.h"
#include "world/Clothes.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/GOPoolManager.h"

COMPONENT(Debugging_Skill_Frame, Component,
          FIELDS(Text_AddLiveFieldDicCount, Text_AttackCount, Text_AttackDelay, Text_AutoBuffCharacterCount,
                 Text_AutoBuffdelay, Text_TestLiveFieldDicCount, Text_CurFarticleCount, Text_ValueChecker,
                 Text_Battle_Start, _obj_Fps_ControlPanel, B_Test),
          ACTIONS(Click_Panel_OnOff, Clcik_AddCharacter, Clcik_AddCharacter_Ten, RemoveAllCharacter, RemoveAllBuff,
                  ClickTestAtt, TestToFrame, Click_Battle, Click_Repeat_Buff, Click_Repeat_Buff_Auto,
                  TestToFrame_Reapeat_Buff, Stop_Reapeat_Buff, TestToFrame_NoAtk, Click__ValueUpdate, Test))

namespace {
constexpr float LeastDelay = 0.3f; // the least time between two waves, in seconds
constexpr int Fighters = 2;        // a battle needs at least so many dummies

// An empty list gives a default value, 0 for the ids here. The upper end of the range is left out:
// five choices give the places 0 to 4.
template <typename T>
T OneOf(const List<T>& choices) {
    return choices.Empty() ? T() : choices[Random::Range(0, choices.Count())];
}
// The field's own objects by id, not this page's dictionary of the same name. It goes through
// _FieldObjectManage without a test, so Step tests that pointer before it calls ForgetGone.
const Dictionary<uint32_t, Ref<Clickable>>& Present() {
    return Game()._FieldObjectManage->liveFieldDic;
}
// Can be null, so both callers test the result before they use it.
const _TextData_SKillInfo_New* FirstLevelOf(int skill) {
    return TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill, TextData_SKillInfo::FirstLevel);
}

// A free tile near the place. The search reaches further with each ten tries.
std::optional<Int3> FindRoom(const Int3& place) {
    constexpr int Tries = 301, TriesPerStep = 10;
    // Tries 1 to 10 use a reach of 8, tries 11 to 20 use 9, and the last, the 301st, uses 38.
    int reach = 8;
    for (int tried = 1; tried <= Tries; ++tried) {
        const Int3 tile(Random::Range(place.X - reach, place.X + reach),
                        Random::Range(place.Y - reach, place.Y + reach), place.Z);
        if (Game().IsTileAvailable(tile)) return tile;
        if (tried % TriesPerStep == 0) ++reach;
    }
    // No tile was free in any try; AddCharacter then gives up the rest of its batch.
    return {};
}

// The result of a skill: it always hits, and the attacker makes one of his movements.
uint32_t DrawHit() {
    constexpr int Movements = 9;
    return HitDetail::Animation.Of(Random::Range(1, Movements + 1));
}

// Clothes for most places of the body, chosen at random, so that hardly two dummies look alike.
ShownItems DrawClothes() {
    ShownItems clothes;
    for (const auto& [index, row] : Items().m_dicTextData_ItemInfo_New) {
        const auto place = row->IsEquipment() ? Clothes::PlaceOf(row->iItem_EquipLoc) : std::nullopt;
        // Each fitting item passes one time in three. A place with five such items in the table is
        // thus left bare with a chance of (2/3)^5, about 13 percent.
        if (!place || Random::Range(0, 3) != 0) continue;
        const auto item = std::make_shared<ItemLiveData_New>();
        item->index = index;
        item->reinforcement = Random::Range(0, 12);
        clothes.Set(*place, item);
    }
    return clothes;
}
} // namespace

// Clearing the handle matters as much as stopping: Click_Battle, AttackStop and Click__ValueUpdate
// take a set handle to mean that the routine still runs.
void Debugging_Skill_Frame::End(RunningRoutine& routine) {
    Stop(routine);
    routine = nullptr;
}

void Debugging_Skill_Frame::Enabled() {
    // The tables are read once. This one list stands for all three, which are filled together.
    if (!_List_PCIndex.Empty()) return;
    _List_SuhoIndex = TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_Each_SinSuInfo.Keys();
    _List_TransformIndex = TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.Keys();
    _List_PCIndex = TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.Keys();
}

void Debugging_Skill_Frame::Step() {
    // While the game, its field or its effect pool isn't there, nothing is counted; the calls
    // below use all of them untested.
    if (!GameMain::Instance || !Game()._FieldObjectManage || !Game().EffectPoolManager) return;
    Text_CurFarticleCount->SetText(std::to_string(Game().EffectPoolManager->LiveCount));
    ForgetGone();
    ShowCount();
}
void Debugging_Skill_Frame::ForgetGone() {
    // Loops over the keys and not over the dictionary, because entries are removed on the way.
    for (uint32_t dummy : liveFieldDic.Keys())
        if (!Present().Contains(dummy)) liveFieldDic.Remove(dummy);
}
void Debugging_Skill_Frame::ShowCount() {
    Text_TestLiveFieldDicCount->SetText(std::to_string(liveFieldDic.Count()));
}
void Debugging_Skill_Frame::Click_Panel_OnOff() {
    ShowPart(_obj_Fps_ControlPanel, !IsShown(_obj_Fps_ControlPanel));
}

// --- Dummies

void Debugging_Skill_Frame::Clcik_AddCharacter() {
    // Text that is no whole number is ignored. With 0 or a negative number the loop in
    // AddCharacter doesn't run, so nobody is added.
    if (const auto count = ParseNumber<int>(Text_AddLiveFieldDicCount->GetText())) AddCharacter(*count);
}
void Debugging_Skill_Frame::Clcik_AddCharacter_Ten() {
    AddCharacter(10);
}

void Debugging_Skill_Frame::AddCharacter(int Num) {
    // Ids from the upper half of all numbers, which the server never uses.
    constexpr float FirstFree = 0x1p31f, EndOfIds = 0x1p32f;
    // The bounds are floats because 2^31 is already one more than the largest int. Floats in this
    // range lie 256 apart, so the ids drawn are multiples of 256, from about 8.4 million possible
    // ones.
    const auto drawId = [] { return TruncateToInt<uint32_t>(Random::Range(FirstFree, EndOfIds)); };
    const auto drawSpeed = [] { return Random::Range(100, 300); }; // in percent
    constexpr int UsualAttacks = 100;
    // Afterwards each id left on this page is also in the field, so testing the field alone is
    // enough to find an id that is new to both dictionaries.
    ForgetGone();
    FieldObjectManage& field = *Game()._FieldObjectManage;
    const Int3 place = OwnCharacter()->finaltilexy;
    for (int made = 0; made < Num; ++made) {
        uint32_t unique = drawId();
        while (field.liveFieldDic.Contains(unique)) unique = drawId();
        const std::optional<Int3> tile = FindRoom(place);
        // The dummies made so far stay. The shown count and the share for buffs are right even
        // then, since both are renewed within the loop.
        if (!tile) return;
        SP_Appear dummy;
        dummy.dwFieldUnique = unique;
        dummy._PC_Info = MakeRandomPCInfo(unique);
        dummy._position = PackedValues::CombineXY(tile->X, tile->Y);
        dummy._detail = AppearDetail::AttackSpeed.Of(drawSpeed());
        dummy._detail3 = AppearDetail::Speed.Of(drawSpeed());
        dummy._AttakSpeed = UsualAttacks;
        field.CreatePC_New(dummy);
        // Clothes can be put on only once the field has made the object, so this follows
        // CreatePC_New and looks the new id up again.
        if (const Ref<PC> player = Present().Get(unique).As<PC>()) player->ShowEquipment(DrawClothes());
        liveFieldDic.Add(unique, false);
        ShowCount();
        // Rounded down: ten dummies give 3, and one or two give 0, with which TestToFrame_NoAtk
        // does nothing.
        RandomBuffCharacterCount = liveFieldDic.Count() / 3;
    }
}

PC_Info_New Debugging_Skill_Frame::MakeRandomPCInfo(uint32_t Unique) const {
    PC_Info_New info;
    info.name = std::to_string(Unique);
    // Gender is 0 or 1. Jobs begin at 1 and end one below COUNT, so job 0 is never drawn.
    info.dwDetail =
        PersonDetail::Gender.Of(Random::Range(0, 2)) | PersonDetail::Job.Of(Random::Range(1, ToInt(JOB_TYPE::COUNT)));
    info.dwDetail2 = PersonDetail::Body.Of(OneOf(_List_PCIndex));
    constexpr int OneInSo = 4; // one dummy in so many is transformed and has a guardian; the others show their clothes
    if (Random::Range(0, OneInSo) == 0) {
        info.dwDetail3 = PersonDetail::Transform.Of(OneOf(_List_TransformIndex));
        info._iDetail6 = PersonDetail::Guardian.Of(OneOf(_List_SuhoIndex));
    }
    info._Character_Info.currentHP = 99999999;
    return info;
}

// The battle ends first, so that it doesn't go on with dummies that are being removed. Waves
// started by hand aren't stopped unless a battle was running; they go on but find an empty
// dictionary.
void Debugging_Skill_Frame::RemoveAllCharacter() {
    AttackStop();
    ForgetGone();
    const List<uint32_t> present = liveFieldDic.Keys();
    liveFieldDic.Clear();
    constexpr auto detail = static_cast<int>(AppearDetail::How.Of(Departure::Fades)); // as the server would send it
    for (uint32_t dummy : present) Game().networkProcess->ApplyDisappear(dummy, detail, true);
    ShowCount();
}
void Debugging_Skill_Frame::RemoveAllBuff() {
    // Needs no ForgetGone: an id whose object is gone, or is no Character, gives null and is
    // passed over.
    for (uint32_t dummy : liveFieldDic.Keys())
        if (const Ref<Character> character = Present().Get(dummy).As<Character>())
            for (int buff : character->dicApplyBuff.Keys()) Game().networkProcess->ApplyBuffOff(buff, dummy);
}

// --- Skills

void Debugging_Skill_Frame::SortSkills() {
    // Both lists are emptied because a call can come while one of them is filled: TestToFrame
    // looks only at the attacks, TestToFrame_NoAtk only at the others.
    SidList_Atk.Clear();
    SidList_NoAtk.Clear();
    for (int skill : TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.Keys())
        if (const _TextData_SKillInfo_New* row = FirstLevelOf(skill);
            row && row->SkillInfo_Name != "0") // passive skills have no name here; they show nothing
            (row->IsAttackTypeSkill() ? SidList_Atk : SidList_NoAtk).Add(skill);
}

void Debugging_Skill_Frame::DummySkill(uint32_t _Result, int Sid, uint32_t who, uint32_t target) {
    const _TextData_SKillInfo_New* row = FirstLevelOf(Sid);
    // A skill without a first-level row sends nothing. The 0 that OneOf gives for an empty list
    // also ends here, unless the table has a skill 0.
    if (!row) return;
    const bool attacks = row->IsAttackTypeSkill();
    SP_Skill packet;
    packet._result = _Result;
    packet.iSkillIndex = static_cast<uint32_t>(Sid);
    packet.iSkillLv = packet._i32SkillProficiency = 1;
    packet.dwFieldUnique1 = who;
    // TestToFrame passes a random target for every kind of skill; one that doesn't attack is
    // turned back on its user here, with no damage.
    packet.dwFieldUnique2 = attacks ? target : who;
    packet.uDamage = attacks ? static_cast<uint32_t>(Random::Range(0, 100)) : 0;
    // The server, too, sends one message when a skill begins, and another when it hits.
    for (int type : {SP_Skill::Begins, SP_Skill::Hits}) {
        // Only the type changes between the two messages, so both name the same target and the
        // same damage.
        packet.Type = type;
        Game().networkProcess->ReceiveSkill(packet);
    }
}

void Debugging_Skill_Frame::TestToFrame(bool IsAtk) {
    if (SidList_Atk.Empty()) SortSkills();
    const List<int>& skills = IsAtk ? SidList_Atk : SidList_NoAtk;
    // Drawn once for the whole wave: all dummies make the same movement and carry the same
    // percentage, 1 to 99.
    const uint32_t result = DrawHit() | HitDetail::LifePercent.Of(Random::Range(1, 100));
    const List<uint32_t> all = liveFieldDic.Keys();
    // The target comes from all dummies, the user included, so a dummy may attack itself here,
    // unlike in Battle.
    for (uint32_t dummy : all) DummySkill(result, OneOf(skills), dummy, OneOf(all));
}

void Debugging_Skill_Frame::ClickTestAtt() {
    auto count = ParseNumber<int>(Text_AttackCount->GetText());
    auto delay = ParseNumber<float>(Text_AttackDelay->GetText());
    if (!count || !delay) return;
    constexpr int MostFastWaves = 20;
    // Both conditions must hold: 50 waves at 0.1 s become 10 at 0.3 s, while 20 waves at 0.1 s or
    // 50 at 0.5 s stay as typed.
    if (*count > MostFastWaves && *delay < LeastDelay) {
        count = 10;
        delay = LeastDelay;
    }
    UIManager_Debuing& panel = *UIManager_Debuing::Find();
    // Stopping comes before the test of the count, so typing 0 is a way to end the running waves.
    panel.CorutineStop_Instate(SkillFrameTest_ATK);
    if (*count > 0) panel.Start(SkillFrameTest_ATK, AttackWaves(*count, *delay));
}
Routine Debugging_Skill_Frame::AttackWaves(int count, float delay) {
    // Writes back what is really used, since ClickTestAtt may have replaced the typed values.
    Text_AttackCount->SetText(std::to_string(count));
    Text_AttackDelay->SetText(fmt::format("{}", delay));
    for (int i = 0; i < count; ++i) {
        TestToFrame(true);
        // Waits after the last wave, too: 10 waves at 0.3 s keep the handle set for about 3 s.
        co_await Seconds(delay);
    }
    SkillFrameTest_ATK = nullptr;
}

// --- The battle

void Debugging_Skill_Frame::Click_Battle() {
    if (_IE_AttackStart)
        AttackStop();
    else
        AttackStart();
}
void Debugging_Skill_Frame::AttackStart() {
    // Battle draws from this list without filling it, so it must be ready before the start.
    if (SidList_Atk.Empty()) SortSkills();
    End(_IE_AttackStart);
    UIManager::instance->Start(_IE_AttackStart, Battle());
    // Without this test the buffs would start and the label would change for a battle that is
    // over, as happens with fewer than two dummies.
    if (!_IE_AttackStart) return; // the battle has already ended
    Click_Repeat_Buff_Auto();
    Text_Battle_Start->SetText(GameMain::GetAutoTranslate("Debugging_Skill_Frame.AttackStart.282.34"));
}
void Debugging_Skill_Frame::AttackStop() {
    // Without a battle nothing is touched, so buff waves that were started by hand go on.
    if (!_IE_AttackStart) return;
    End(_IE_AttackStart);
    Text_Battle_Start->SetText(GameMain::GetAutoTranslate("Debugging_Skill_Frame.AttackStop.293.38"));
    Stop_Reapeat_Buff();
}

Routine Debugging_Skill_Frame::Battle() {
    // Drawn before the loop, so all attacks of one battle show the same movement.
    const uint32_t result = DrawHit();
    while (true) {
        if (B_Test) Log::Info("IE_AttackStart 실행중");
        ForgetGone(); // needed here, too, since Step doesn't run while the panel is hidden
        // The draw of a target below relies on this: with a single dummy it would never find
        // another one and would loop forever.
        if (liveFieldDic.Count() < Fighters) {
            AttackStop();
            Log::Info("IE_AttackStart 상단");
            co_return;
        }
        const List<uint32_t> all = liveFieldDic.Keys();
        for (uint32_t dummy : all) {
            const Ref<Character> character = Present().Get(dummy).As<Character>();
            // Asked anew in each frame, so a dummy begins its next skill as soon as it has
            // finished the last.
            if (!character || character->IsActing()) continue;
            // Starting with the dummy itself makes the loop draw at least once. With two dummies
            // it takes two draws on average.
            uint32_t target = dummy;
            while (target == dummy) target = OneOf(all);
            DummySkill(result, OneOf(SidList_Atk), dummy, target);
        }
        co_await NextFrame();
    }
}

// --- Buffs

void Debugging_Skill_Frame::TestToFrame_NoAtk() {
    if (SidList_NoAtk.Empty()) SortSkills();
    if (RandomBuffCharacterCount == 0 || liveFieldDic.Empty()) return;
    const List<uint32_t> all = liveFieldDic.Keys();
    const uint32_t result = DrawHit();
    // Dummies are drawn independently, so one may come up twice: three draws can reach fewer than
    // three dummies.
    for (int i = 0; i < RandomBuffCharacterCount; ++i) {
        const uint32_t dummy = OneOf(all);
        DummySkill(result, OneOf(SidList_NoAtk), dummy, dummy);
    }
}

std::optional<Debugging_Skill_Frame::Waves> Debugging_Skill_Frame::TypedBuffWaves() const {
    const auto count = ParseNumber<int>(Text_AutoBuffCharacterCount->GetText());
    const auto delay = ParseNumber<float>(Text_AutoBuffdelay->GetText());
    if (!count || !delay) return {};
    // A typed delay of 0.1 becomes 0.3, and 2 stays 2. Unlike for attacks, this holds for any
    // number of waves.
    return Waves{.Count = *count, .Delay = std::max(*delay, LeastDelay)};
}
void Debugging_Skill_Frame::Click_Repeat_Buff() {
    const auto waves = TypedBuffWaves();
    if (!waves) return;
    // The input is read before this, so text that is no number leaves the running waves alone,
    // while 0 only stops them.
    Stop_Reapeat_Buff();
    if (waves->Count == 0) return;
    // Must be set before the start, because each wave reads it.
    RandomBuffCharacterCount = waves->Count;
    Start(SkillFrameTest_Buff, BuffWaves(*waves));
}
void Debugging_Skill_Frame::TestToFrame_Reapeat_Buff() {
    const auto waves = TypedBuffWaves();
    if (!waves) return;
    Stop_Reapeat_Buff();
    // RandomBuffCharacterCount isn't changed here: each wave keeps the share from AddCharacter or
    // the number last set by Click_Repeat_Buff.
    UIManager_Debuing::Find()->Start(SkillFrameTest_Buff, BuffWaves(*waves));
}
Routine Debugging_Skill_Frame::BuffWaves(Waves waves) {
    Text_AutoBuffCharacterCount->SetText(std::to_string(waves.Count));
    Text_AutoBuffdelay->SetText(fmt::format("{}", waves.Delay));
    for (int i = 0; i < waves.Count; ++i) {
        TestToFrame_NoAtk();
        co_await Seconds(waves.Delay);
    }
    SkillFrameTest_Buff = nullptr;
}
void Debugging_Skill_Frame::Click_Repeat_Buff_Auto() {
    // All three kinds of buff waves share one handle, so the earlier ones must end before it is
    // used again.
    Stop_Reapeat_Buff();
    UIManager::instance->Start(SkillFrameTest_Buff, BuffsOfBattle()); // runs as long as the battle
}
Routine Debugging_Skill_Frame::BuffsOfBattle() {
    constexpr float BetweenWaves = 30;
    // Has no end of its own and relies on Stop_Reapeat_Buff. The first wave comes at once, the
    // second after 30 s.
    while (true) {
        TestToFrame_NoAtk();
        co_await Seconds(BetweenWaves);
    }
}
void Debugging_Skill_Frame::Stop_Reapeat_Buff() {
    End(SkillFrameTest_Buff);
}

// --- The frame check

void Debugging_Skill_Frame::Click__ValueUpdate() {
    if (_IE_ValueUpdate) {
        End(_IE_ValueUpdate);
        return Text_ValueChecker->SetText(
            GameMain::GetAutoTranslate("Debugging_Skill_Frame.Stop_IE_ValueUpdate.789.38"));
    }
    Start(_IE_ValueUpdate, WatchFrames());
}
Routine Debugging_Skill_Frame::WatchFrames() {
    float longest = 0;
    while (true) {
        // The value only grows: one frame of 0.0334 s keeps "33 ms" on display until a longer one
        // comes or the check is started again.
        longest = std::max(longest, Clock::UnscaledFrameTime());
        Text_ValueChecker->SetText(
            fmt::format("{} {:.0f} ms", GameMain::GetAutoTranslate("Debugging_Skill_Frame.Start_IE_ValueUpdate.780.34"),
                        longest * 1000));
        co_await NextFrame();
    }
}

void Debugging_Skill_Frame::Test() {
    Log::Info("{}", _IE_AttackStart ? "True" : "False");
    // The first count is of this page's dummies, the second of everything in the field.
    Log::Info("{} / {}", liveFieldDic.Count(), Present().Count());
}
