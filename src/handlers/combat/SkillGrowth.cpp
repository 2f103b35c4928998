// Learned skills: new ones, their levels and their experience. The player spends his skill experience on training.
#include "handlers/combat/CombatPackets.h"

#include "engine/Log.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/state/NewSkills.h"
#include "game/texts/Words.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/combat/Shared.h"
#include "protocol/Combat.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SkillproficiencyInfo.h"
#include "tables/growth/TextData_GyeongMaekInfo.h"
#include "ui/skills/UICon_SkillUpgrade.h"

namespace {
// Applies the server's messages about learned skills to the records in Game().holdSkill and to
// Game().skillExp, the pool that training spends. ReceiveSkillUpgrade picks between RaiseSkill,
// AddAndTell and RemoveSkill, while the training messages about a single skill pass through
// SetTraining. The handlers write the new state first and send their news afterwards, so that
// whoever redraws on the news reads the new values.
void TellPool() {
    News::Tell(Refresh::Coins);
    News::Tell(Refresh::Points);
}

// The meridians' own window tells the player of these skills.
bool IsOfMeridian(int skill) {
    // The level plays no part in this lookup; the skill index is the key.
    return TextDataHolder::GetTextData_GyeongMaekInfo().m_dicSkillIndexGyeongMaekInfoIndex.Contains(skill);
}

// Overwrites the level in the shared record, so that other holders of the same SkillData see it
// too. A toast appears just for passive skills that no other window reports.
void RaiseSkill(SkillData& held, const _TextData_SKillInfo_New& row) {
    // The old level is kept because the test for passive skills below needs the level before the
    // raise.
    const int before = std::exchange(held.iSkillLevel, row.iSkill_Level);
    const bool isToldElsewhere = row._SkillDetailType == SkillType_New::Tranning || IsOfMeridian(held.iSkillIndex);
    // Reaching the limit isn't enough, the skill must have had it before. If the limit were 10, a
    // raise from 9 to 10 would count as not passive and one from 10 to 11 as passive, unless the
    // row itself says Passive.
    const bool isPassive = row._SkillDetailType == SkillType_New::Passive || before >= DEFINE::SKILL_LV_CAN_PASSIVLIZE;
    if (isPassive && !isToldElsewhere)
        GameScreen::Toast(GameMain::GetTranslationFile("UI.SKILL.RESULT.UP.SUCCESS", "<SKILL_NAME>", row.Skill_Name),
                          true);
    NewSkills::SkillChange(SkillNews::NewLevel, held.iSkillIndex);
}

// Both callers have made sure that the skill isn't held yet; a held one would have its training
// and bonus level in another record.
void AddSkill(int index, int level) {
    const auto skill = std::make_shared<SkillData>();
    skill->iSkillIndex = index;
    skill->iSkillLevel = level;
    skill->fEndTime_OwnCool = HeldSkills::JoinCoolDown(index);
    Game().holdSkill.Add(index, skill);
}
// The level comes from the row, which ReceiveSkillUpgrade has looked up for the level in the
// message.
void AddAndTell(int index, const _TextData_SKillInfo_New& row) {
    AddSkill(index, row.iSkill_Level);
    // The two kinds of grade passives are added without a toast, but the news below still goes out
    // for them.
    if (!row.IsGradePassiveSkill() && !row.IsSecondGradePassiveSkill())
        GameScreen::Toast(row.Skill_Name + " " + Words("UI.SKILL.GETSKILL"), true);
    NewSkills::SkillChange(SkillNews::Learned, index);
}

void RemoveSkill(int index) {
    // Without a row nothing is removed and no news is sent, so a removal that doesn't apply stays
    // quiet.
    if (!HeldSkills::Row(index)) return;
    HeldSkills::Lose(index);
    NewSkills::SkillChange(SkillNews::Lost, index);
}
} // namespace

// --- Skill experience

// How far a skill is trained now. Whoever shows that hears Refresh::Skills. Returns whether its stage has risen.
static bool SetTraining(SkillData& held, int stage, int exp) {
    const int before = std::exchange(held.iSkillProficiencyLevel, stage);
    held.iSkillExp = static_cast<uint32_t>(exp);
    News::Tell(Refresh::Skills);
    // True for a step from stage 2 to 3, false if the stage stays at 3 or falls back, as it may
    // after a reset.
    return before < stage;
}

void CombatPackets::ReceiveSkillExpUp(const SP_SKILL_EXP_UP& packet) {
    const int skill = packet.i32SkillID;
    // A refusal changes neither the pool nor the skill, but the upgrade window still gets its
    // answer.
    if (TellIfRefused(packet.i32Result)) return UICon_SkillUpgrade::ShowAnswer(skill, false);
    // The message carries the new total, not a difference, so it replaces the old value.
    Game().skillExp = packet.i32UserSkillExp;
    const std::shared_ptr<SkillData> held = Game().holdSkill.Get(skill);
    // If the skill isn't held, the pool is still updated and the window hears that no stage has
    // risen.
    const bool hasRisen = held && SetTraining(*held, packet.i32SkillProficiency, packet.i32SkillExp);
    UICon_SkillUpgrade::ShowAnswer(skill, hasRisen);
    TellPool();
}

// Here i32SkillExp is the player's pool. In ReceiveSkillExpUp the field of that name is the
// experience of the single skill, and the pool is i32UserSkillExp.
void CombatPackets::ReceiveSkillProficiencyExpUp(const SP_SKILL_PROFICIENCY_EXP& packet) {
    Game().skillExp = packet.i32SkillExp;
    TellPool();
}

void CombatPackets::ReceiveSkillProficiencyExpReset(const SP_SKILL_PROFICIENCY_RESET& packet) {
    const std::shared_ptr<SkillData> held = Game().holdSkill.Get(packet.i32SkillID);
    if (packet.i32Result != 0) {
        Log::Error("스킬 초기화 실패. 스킬 인덱스: {} 결과: {}", packet.i32SkillID, packet.i32Result);
        TellRefusal(packet.i32Result);
    } else if (held) {
        // The returned flag is ignored, since no window waits for an answer here.
        SetTraining(*held, packet.i32SkillProficiency, packet.i32SkillExp);
    }
}

// Changes the experience within the present stage; the stage itself stays as it is.
void CombatPackets::ReceiveSkillExp(const SP_SKILL_EXP& packet) {
    const int index = packet.i32SkillIndex;
    const std::shared_ptr<SkillData> held = Game().holdSkill.Get(index);
    // The table is asked just for a held skill, so a null practice covers both a skill that isn't
    // held and one without a training row. Both end in the log.
    if (const _TextData_SkillproficiencyInfo* practice = held ? HeldSkills::Training(index) : nullptr) {
        const int most = practice->NeededAt(held->iSkillProficiencyLevel);
        // Keeps the value between 0 and what the stage needs: with 500 needed, 620 becomes 500 and
        // -3 becomes 0. The lower bound matters because SetTraining casts to unsigned.
        SetTraining(*held, held->iSkillProficiencyLevel, std::max(std::min(packet.i32Exp, most), 0));
    } else {
        Log::Error("NetworkProcess - SkillExpUp Setting Error - receive.i32SkillIndex : {} / receive.i32Exp : {}",
                   index, packet.i32Exp);
    }
}

// --- Levels

void CombatPackets::ReceiveSkillUpgrade(const SP_Skill_Upgrade& packet) {
    const int result = static_cast<int>(packet.iResult), index = packet.iSkillID, level = packet.iResultSkillLevel;
    // A refusal doesn't return here: a removal below is carried out whatever the result, and the
    // other cases stop at the later check of result.
    TellIfRefused(result);
    if (!Skills().GetBasicSkillData(index)) return Log::Error("없는 스킬인덱스 받음{}", index);
    // Must come before the lookup by level, because Removed is a mark and not a level with a row
    // of its own.
    if (level == packet.Removed) return RemoveSkill(index);
    const _TextData_SKillInfo_New* row = Skills().GetBasicSkillData(index, level);
    if (!row) return Log::Error("없는 스킬 레벨 받음{} / {}", index, level);
    // The held level stays unchanged after a refusal; the news lets the views show it again.
    if (result != 0) return News::Tell(Refresh::Skills);

    if (const std::shared_ptr<SkillData> held = Game().holdSkill.Get(index))
        RaiseSkill(*held, *row);
    else
        AddAndTell(index, *row);
}

// A teacher has taught the skill. The player has just chosen it there, so no message and no red dot tell him of it.
void CombatPackets::ReceiveSkillLearn(const SP_Skill_Learn& packet) {
    // A skill that is already held is left alone, otherwise its record would compete with a new
    // one of level 1.
    if (TellIfRefused(packet.iResult) || Game().holdSkill.Contains(packet.iSkillID)) return;
    AddSkill(packet.iSkillID, 1);
    News::Tell(Refresh::SkillList);
}

// The levels are forgotten and the stats updated before the news, so that the list is redrawn from
// the finished state.
void CombatPackets::ReceiveSkillPointInit(const SP_SkillPointInit& packet) {
    HeldSkills::ForgetLevels();
    Game().networkProcess->StatUpdate(packet.balanceInfo);
    News::Tell(Refresh::SkillList);
}

void CombatPackets::ReceiveSkillLevelUpdate(const SP_SKILL_LEVEL_UPDATE& packet) {
    // Bonus levels are cleared first because the message needn't name every skill. If A has +2 and
    // B has +1 and the message names just A with +3, A ends at +3 and B at 0, while B keeps its
    // own level.
    for (const auto& [index, held] : Game().holdSkill) held->iSkillAddLevel = 0;
    // Skills in the message that the player doesn't hold are skipped, not added.
    for (const stSkill_Info& told : packet._stSkillInfo)
        if (const std::shared_ptr<SkillData> held = Game().holdSkill.Get(told.i32SKillIndex)) {
            held->iSkillLevel = told.i32SkillLevel;
            held->iSkillAddLevel = told.i32AddLevel;
        }
    News::Tell(Refresh::SkillList);
}

// Built during static initialization. Nothing else here refers to the handlers, so a new one must
// be added to this list as well.
static const Receives<&CombatPackets::ReceiveSkillExpUp, &CombatPackets::ReceiveSkillProficiencyExpUp,
                      &CombatPackets::ReceiveSkillProficiencyExpReset, &CombatPackets::ReceiveSkillExp,
                      &CombatPackets::ReceiveSkillUpgrade, &CombatPackets::ReceiveSkillLearn,
                      &CombatPackets::ReceiveSkillPointInit, &CombatPackets::ReceiveSkillLevelUpdate>
    skillGrowthMessages;
