/*
 * Loads two tables into one TextData_SinSuInfo object and answers from them what a guardian gives
 * and whether it can gain a star. One table fills the dictionaries by guardian and by grade, the
 * other the cost of each star, and reading one leaves the other's data alone. GetNextStar needs
 * both: the first says which stars a guardian has, the second what they take. The stat methods
 * build lists of stat and value, which are merged into one line for each stat.
 */
#include "tables/growth/TextData_SinSuInfo.h"

#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/growth/Columns.h"
#include "tables/growth/TextData_AwakeningInfo.h"
#include "tables/items/TextData_ItemInfo.h"

#include <cmath>

TextData_SinSuInfo& TextDataHolder::GetTextData_SinSuInfo() {
    return Held<TextData_SinSuInfo>();
}
static const TableResource sinSuInfo("Harvolen_SinSuInfo", TextDataHolder::GetTextData_SinSuInfo,
                                     &TextData_SinSuInfo::ReadTextData);

static const TableResource sinSuGrowInfo("Harvolen_SinSuGrowInfo", TextDataHolder::GetTextData_SinSuInfo,
                                         &TextData_SinSuInfo::ReadGrowTextData);

bool TextData_SinSuInfo::ReadTextData(std::string_view text) {
    m_dicTextData_SinSuInfo.Clear();
    m_dicTextData_Each_SinSuInfo.Clear();
    m_dicTextData_SinsuAwakenCost.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // Columns count from 0. Stat1 is 9, so the pairs of stat and value up to Announced fill
        // columns 9 to 24: eight pairs.
        enum Column { Icon = 2, Model1 = 5, Grade = 8, Stat1, Announced = 25, Group1 = 28, Opens = 33, Effects = 35 };
        auto* guardian = NewRow<Row>();
        row.Read(0, guardian->iSinSu_Index);
        guardian->strSinSu_Name = Words(fmt::format("TextData.SinSuInfo.Name.{}", row.Id()));
        row.Read(Icon, guardian->strSinSu_Icon, guardian->strSinSu_FileName);
        for (int i = Model1; i < Grade; ++i)
            if (row[i].Text() != "" && row[i].Text() != "0") guardian->strSinSu_Model.Add(std::string(row[i].Text()));
        guardian->iSinSu_Class = row[Grade].Int();
        // A pair with stat 0 is empty. A value below 1 starts no line, but it does replace that of
        // an earlier pair: 10 and then 25 for the same stat leave 25.
        for (int i = Stat1; i < Announced; i += 2) {
            int stat = row[i].Int();
            if (stat == 0) continue;
            const int value = row[i + 1].Int();
            const auto known = std::ranges::find(guardian->List_SinSuEff, stat, &class_SinSuEff::iStat);
            if (known != guardian->List_SinSuEff.end()) // each stat has one line, so the value is replaced
                known->iVer = value;
            else if (value >= 1)
                guardian->List_SinSuEff.Add({stat, value});
        }
        row.Read(Announced, guardian->iSinSu_Broadcast, guardian->iSinSu_AttackType, guardian->iSinSu_AwakeningPoint);
        guardian->List_AwakeningIndex = ReadNonZero(row, Group1, Limits::SpiritStars);
        row.Read(Opens, guardian->iSinSu_AwakeningSkillActivate, guardian->iSinSu_AwakeningSkillIndex);
        guardian->List_AwakenEffect = ReadEffectNames(row, Effects);

        m_dicTextData_SinSuInfo.Add(row.Id(), guardian);
        auto& stars = m_dicTextData_Each_SinSuInfo.Ensure(row.Id());
        // Star 0 is the guardian before it awakens, hence one entry more than there are groups:
        // three groups give stars 0 to 3.
        for (int star = 0; star <= guardian->List_AwakeningIndex.Count(); ++star) stars.Add(star, guardian);
        // The first row of a grade sets the points for the whole grade; later rows of that grade
        // don't change them.
        if (!m_dicTextData_SinsuAwakenCost.Contains(guardian->iSinSu_Class))
            m_dicTextData_SinsuAwakenCost.Add(guardian->iSinSu_Class, guardian->iSinSu_AwakeningPoint);
    });
}

bool TextData_SinSuInfo::ReadGrowTextData(std::string_view text) {
    m_dicTextData_SinSuGrowInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        _TextData_SinSuGrowInfo star;
        row.Read(0, star._i32Star, star._i32NeedExp, star._i32ItemIndex, star._i32ItemCount, star._i32Chance);
        // The key is the star from the row, not the row's id, since GetNextStar looks it up by
        // star.
        m_dicTextData_SinSuGrowInfo.Add(star._i32Star, star);
    });
}

const _TextData_SinSuInfo* TextData_SinSuInfo::GetTextdata(int i32SinsuIndex) const {
    return m_dicTextData_SinSuInfo.Get(i32SinsuIndex);
}

bool TextData_SinSuInfo::IsRedrawRank(int index) const {
    const Row* guardian = m_dicTextData_SinSuInfo.Get(index);
    return guardian && guardian->iSinSu_Class >= Limits::LeastRedrawnGrade;
}

// --- Stats

List<class_SinSuEff> TextData_SinSuInfo::GetRealSinSuEff(int i32Sinsuindex, float ValueMultiple) const {
    // Each value is multiplied as a float and rounded up, so 15 times 1.5 is 22.5 and gives 23. An
    // unknown guardian gives an empty list.
    List<class_SinSuEff> effects;
    if (const Row* guardian = m_dicTextData_SinSuInfo.Get(i32Sinsuindex))
        for (const class_SinSuEff& effect : guardian->List_SinSuEff)
            effects.Add({effect.iStat, TruncateToInt<int>(std::ceil(static_cast<float>(effect.iVer) * ValueMultiple))});
    return effects;
}

TextData_SinSuInfo::StatLines
TextData_SinSuInfo::Convert_ListSinsuEff_To_Dic_Item_GetStr_Diff(const List<class_SinSuEff>& effects) {
    StatLines lines;
    for (const class_SinSuEff& effect : effects)
        if (Item_GetStr_Diff* line = lines.Find(effect.iStat))
            line->AddStat(effect.iVer);
        else
            lines.Add(effect.iStat, Item_GetStr_Diff(effect.iStat, effect.iVer, 0));
    return lines;
}

TextData_SinSuInfo::StatLines TextData_SinSuInfo::GetStatsAtStar(int i32Sinsuindex, int i32SinsuStar) const {
    // A factor of 1 keeps the table's values. The awakening may add to a stat that the guardian
    // already has; the conversion at the end brings both into one line.
    List<class_SinSuEff> effects = GetRealSinSuEff(i32Sinsuindex, 1);
    for (const auto& [stat, value] : TextDataHolder::GetTextData_AwakeningInfo().GetAwakenStat(
             ToInt(enum_AwakenType::Sinsu), i32Sinsuindex, i32SinsuStar))
        effects.Add({stat, value});
    return Convert_ListSinsuEff_To_Dic_Item_GetStr_Diff(effects);
}

// --- Growing

const _TextData_SinSuGrowInfo* TextData_SinSuInfo::GetNextStar(int i32Sinsuindex, int i32SinsuStar) const {
    // Both tables must know the next star. With three groups, star 2 leads to the row of star 3,
    // while star 3 gives null. The result points into the dictionary, so it must not be kept when
    // ReadGrowTextData runs again.
    const auto* stars = m_dicTextData_Each_SinSuInfo.Find(i32Sinsuindex);
    return stars && stars->Contains(i32SinsuStar + 1) ? m_dicTextData_SinSuGrowInfo.Find(i32SinsuStar + 1) : nullptr;
}

// The first obstacle decides the answer, and later checks rely on earlier ones: the held data must
// exist before its step is read, and the next star before its item and experience. A star without
// a row in the grow table also counts as MaxStar.
e_CheckCanGrowStar TextData_SinSuInfo::CheckCanGrowStar(int SuhoId) const {
    using enum e_CheckCanGrowStar;
    const std::shared_ptr<SinSuData> held = Game().dicSinSu_HoldData.Get(SuhoId);
    if (!m_dicTextData_Each_SinSuInfo.Contains(SuhoId)) return NoneSuhoTextdata;
    if (!held) return NotHasSuho;
    const _TextData_SinSuGrowInfo* next = GetNextStar(SuhoId, held->_i32AwakeStep);
    if (!next) return MaxStar;
    if (!TextDataHolder::GetTextData_ItemInfo().Find(next->_i32ItemIndex)) return NoneItemTextdata;
    if (held->_i32Exp < next->_i32NeedExp) return NotEnughExp;
    return Game().CountToSpend(next->_i32ItemIndex) < next->_i32ItemCount ? NotEnughItem : Success;
}
