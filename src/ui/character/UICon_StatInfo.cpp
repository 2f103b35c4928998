#include "ui/character/UICon_StatInfo.h"

#include "ui/framework/UICon.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_CharacterStatInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_SelectBoxInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/skills/HeldSkills.h"

COMPONENT(UICon_StatInfo, Component, FIELDS(Text_2_DetailStat, Text_2_DetailStat_value, _Scroll), ACTIONS())

using Parts16 = BALANCE_POWER_PARTS16;
using Parts32 = BALANCE_POWER_PARTS32;

namespace {
std::string Signed(int64_t value) {
    return (value >= 0 ? "+" : "") + FormatNumber(value, "#,##0");
}
std::string Change(int change) {
    if (change == 0) return "";
    return fmt::format("(<color={}>{}</color>)", change > 0 ? "#00FF00" : "#FF0000", Signed(change));
}
float Weight(CHARACTER_STAT stat) {
    return TextDataHolder::GetTextData_StatWeight().GetStatWeight(ToInt(stat));
}
int Whole(float value) {
    return TruncateToInt<int>(value);
}
} // namespace

void UICon_StatInfo::Open(int Type, const Points& OriginStats, const Points& AddStats) {
    if (UIManager::instance->IsUIConActive(enum_UICon::UICon_Mugong_New))
        UIManager::instance->dic_UICon[enum_UICon::UICon_Mugong_New]->Close();
    if (_Type != Type + 1 && _Scroll) _Scroll->SetVerticalPosition(1);
    _Type = Type + 1;
    UpdateStat(OriginStats, AddStats);
}

void UICon_StatInfo::UpdateStat(const Points& OriginStats, const Points& AddStats) {
    constexpr int LifePage = 3; // begins with life and energy
    before = OriginStats;
    added = AddStats;
    std::string names, values;
    auto add = [&](const std::string& name, const std::string& value) {
        names += (names.empty() ? "" : "\n") + name;
        values += (values.empty() ? "" : "\n") + value;
    };
    const Stat& own = Game()._PlayData->_Stat;
    if (_Type == LifePage) {
        auto most = [&](int64_t now, float points, CHARACTER_STAT stat) {
            auto at = [&](int value) { return Whole(points * float(value) + Weight(stat) * float(value)); };
            int i = ToInt(stat);
            return Signed(now) + Change(at(before[i] + added[i]) - at(before[i]));
        };
        add(GameMain::GetTranslationFile("UI.CHARINFO.HP"),
            most(own.GetStat64(BALANCE_POWER_PARTS64::HP), 8, CHARACTER_STAT::CON));
        add(GameMain::GetTranslationFile("UI.CHARINFO.MP"),
            most(own.GetStat64(BALANCE_POWER_PARTS64::MP), 5, CHARACTER_STAT::WIS));
    }
    if (const auto* rows = TextDataHolder::GetTextData_CharacterStatInfo().m_dicStatMapping.Find(_Type))
        for (const _TextData_CharacterStatInfo* row : *rows)
            add(GameMain::GetTranslationFile(row->_strName),
                (row->_iType1 == 0 ? "+0" : GetStat(row->_iType1, row->_iValue1)) +
                    (row->_iType2 == 0 ? "" : " / " + GetStat(row->_iType2, row->_iValue2)));
    Text_2_DetailStat->SetText(names);
    Text_2_DetailStat_value->SetText(values);
    if (_Scroll && _Scroll->Content)
        _Scroll->Content->SetSize({_Scroll->Content->Size().X, Text_2_DetailStat->PreferredHeight() + 10});
}

std::string UICon_StatInfo::GetStat(int Type, int Value) const {
    const Stat& own = Game()._PlayData->_Stat;
    if (Type == 1) return Signed(own.GetStat32(Parts32{Value})) + Change(PreviewOf(Parts32{Value}));
    const Parts16 kind{Value};
    int16_t value = own.GetStat16(kind);
    if (kind == Parts16::HORSE_DROP_MISS_PER || kind == Parts16::HORSE_DROP_HIT_PER) return Signed(value);
    if (kind == Parts16::STATUS_RESISTE_PER || kind == Parts16::STATUS_HIT_PER) {
        int i = ToInt(CHARACTER_STAT::CHA);
        return Signed(value) + Change(Whole(0.025f * float(before[i] + added[i])) - Whole(0.025f * float(before[i])));
    }
    return (value >= 0 ? "+" : "") + FormatNumber(value / 100.0, "P2");
}

int UICon_StatInfo::PreviewOf(Parts32 stat) const {
    using enum CHARACTER_STAT;
    auto at = [this](CHARACTER_STAT kind, bool after) {
        return float(before[ToInt(kind)] + (after ? added[ToInt(kind)] : 0));
    };
    auto change = [](auto value) { return value(true) - value(false); };
    auto fight = [&](float points, CHARACTER_STAT kind) {
        return change([&](bool after) { return Whole((points + Weight(kind)) * at(kind, after) * 0.5f); });
    };
    auto recovery = [&](CHARACTER_STAT kind) {
        return change([&](bool after) { return Whole(0.5f * at(kind, after)); }) + Recovery(stat, added[ToInt(CHA)]);
    };
    switch (stat) {
    case Parts32::MELEE_ATTACK_POWER: return fight(1.5f, STR);
    case Parts32::RANGED_ATTACK_POWER: return fight(1.5f, DEX);
    case Parts32::MAGIC_ATTACK_POWER: return fight(1.5f, INT);
    case Parts32::MELEE_ATTACK_DEFENSE: return fight(0.5f, STR);
    case Parts32::RANGED_ATTACK_DEFENSE: return fight(0.5f, DEX);
    case Parts32::MAGIC_ATTACK_DEFENSE: return fight(0.5f, INT);
    case Parts32::INCREASE_HP_RECOVERY: return recovery(CON);
    case Parts32::INCREASE_MP_RECOVERY: return recovery(WIS);
    case Parts32::INCREASE_ATTACK_CRITICAL_DAMAGE_IGNORE:
        return change([&](bool after) { return Whole(0.3f * at(CHA, after) + 5 * Weight(CHA)); });
    case Parts32::INCREASE_WEIGHT: return change([&](bool after) { return Whole(0.25f * at(CON, after)); });
    case Parts32::CRITICAL_PER: {
        constexpr int Highest = 70;
        auto chance = [&](bool after) {
            return Whole(0.01f * at(DEX, after) * Weight(DEX) + 0.005f * at(CHA, after) * Weight(CHA));
        };
        return std::min(chance(true), Highest) - std::min(chance(false), Highest);
    }
    default: return 0;
    }
}

int UICon_StatInfo::Recovery(Parts32 stat, int points) const {
    constexpr int LifeSkill = 1003, EnergySkill = 1004;
    int index = stat == Parts32::INCREASE_MP_RECOVERY ? EnergySkill : LifeSkill;
    const _TextData_SKillInfo_New* level = HeldSkills::RaisedRow(index);
    if (!level || level->SkillEffectList.Empty()) return 0;
    return TruncateToInt<int>(_TextData_SKillInfo_New::GetFormulaValue(level->SkillEffectList[0]) * points);
}
