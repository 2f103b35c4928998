/*
 * Loads one table of transforms into two dictionaries and answers lookups on them. Each row
 * becomes a form stored under its row id, and its grade may also add an entry to the cost
 * dictionary. The lookups read just the dictionary of forms, so they need the table to be read
 * first; until then forms count as unknown.
 */
#include "tables/growth/TextData_TransformInfo.h"

#include "game/texts/Words.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/growth/Columns.h"

TextData_TransformInfo& TextDataHolder::GetTextData_TransformInfo() {
    return Held<TextData_TransformInfo>();
}
static const TableResource transformInfo("Harvolen_TransformInfo", TextDataHolder::GetTextData_TransformInfo,
                                         &TextData_TransformInfo::ReadTextData);

// Both dictionaries start empty, because the cost entry below is added just where its grade has
// none yet. Without the reset, a second read would keep the old costs.
bool TextData_TransformInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Icon = 2, Stat1 = 6, Announced = 22, Group1 = 28, Opens = 33, Effects = 35 };
        auto* form = NewRow<_TextData_TransformInfo>();
        row.Read(0, form->iTransform_Index);
        form->strTransform_Name = Words(fmt::format("TextData.TransformInfo.Name.{}", row.Id()));
        row.Read(Icon, form->strTransform_Icon, form->strTransform_Model, form->strTransform_PcInfoID,
                 form->iTransform_Class);
        // Eight pairs of stat and value, in columns 6/7 up to 20/21. A pair with stat 0 is
        // skipped, but the pairs after it still count.
        for (int i = Stat1; i < Announced; i += 2)
            if (int stat = row[i].Int()) form->List_TransformEff.Add({stat, row[i + 1].Int()});
        row.Read(Announced, form->iTransform_Broadcast, form->iTransform_AttackIndex, form->iTransform_AttackType,
                 form->iTransform_AttackRange, form->iTransform_Job, form->iTransform_AwakeningPoint);
        form->List_AwakeningIndex = ReadNonZero(row, Group1, Limits::SpiritStars);
        row.Read(Opens, form->iTransform_AwakeningSkillActivate, form->iTransform_AwakeningSkillIndex);
        form->List_AwakenEffect = ReadEffectNames(row, Effects);
        m_dicTextData_TransformInfo.Add(row.Id(), form);
        // The first row of a grade decides: if two forms of grade 3 have 10 and then 20 points,
        // grade 3 stays at 10.
        if (!m_dicTextData_TransformAwakenCost.Contains(form->iTransform_Class))
            m_dicTextData_TransformAwakenCost.Add(form->iTransform_Class, form->iTransform_AwakeningPoint);
    });
}

bool TextData_TransformInfo::IsRedrawRank(int index) const {
    const _TextData_TransformInfo* form = m_dicTextData_TransformInfo.Get(index);
    return form && form->iTransform_Class >= Limits::LeastRedrawnGrade;
}

int TextData_TransformInfo::GetPcInfoIndex(int TransIndex) const {
    if (const _TextData_TransformInfo* form = m_dicTextData_TransformInfo.Get(TransIndex))
        return form->strTransform_PcInfoID;
    Log::Error("GetPcInfoIndex Error - TransIndex : {}", TransIndex);
    // With an empty table there is no first form to fall back on, so the result is 0.
    const auto& all = m_dicTextData_TransformInfo; // any form is better than none
    return all.Empty() ? 0 : all.begin()->Value->strTransform_PcInfoID;
}
