/*
 * Loads what the six base stats are worth to a class and looks up a weight for the class of the
 * player's own character. The weights are kept by the number of the class, so a lookup needs that
 * character to exist.
 */
#include "tables/combat/TextData_StatWeight.h"

#include "protocol/enums/Growth.h"
#include "tables/TableReader.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

TextData_StatWeight& TextDataHolder::GetTextData_StatWeight() {
    return Held<TextData_StatWeight>();
}
static const TableResource statWeight("Harvolen_StatWeight", TextDataHolder::GetTextData_StatWeight,
                                      &TextData_StatWeight::ReadTextData);

bool TextData_StatWeight::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Job = 2, Strength };
        Dictionary<CHARACTER_STAT, float> weights;
        int column = Strength;
        // The order of this list is the order of columns 3 to 8, so the two must change together.
        // Weights stand there in thousandths: 1500 becomes 1.5.
        for (CHARACTER_STAT stat : {CHARACTER_STAT::STR, CHARACTER_STAT::DEX, CHARACTER_STAT::WIS, CHARACTER_STAT::INT,
                                    CHARACTER_STAT::CON, CHARACTER_STAT::CHA})
            weights.Add(stat, static_cast<float>(row[column++].Int()) / 1000);
        m_dicTextData_StatWeight.Add(row[Job].Int(), std::move(weights));
    });
}
float TextData_StatWeight::GetStatWeight(int Stat) const {
    Ref<PC> me = OwnCharacter();
    // Without a character there is no class to look up, and the result is 0, as for a class
    // without a row.
    const auto* weights = me ? m_dicTextData_StatWeight.Find(ToInt(me->_Job)) : nullptr;
    return weights ? weights->Get(static_cast<CHARACTER_STAT>(Stat)) : 0;
}
