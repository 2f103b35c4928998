/*
 * Reads the lasting effects, taking their icons from the table but their names from the
 * translations.
 */
#include "tables/combat/TextData_AddEffectInfo.h"

#include "game/Localization.h"
#include "tables/TableReader.h"

TextData_AddEffectInfo& TextDataHolder::GetTextData_AddEffectInfo() {
    return Held<TextData_AddEffectInfo>();
}
static const TableResource addEffectInfo("Harvolen_AddEffectInfo", TextDataHolder::GetTextData_AddEffectInfo,
                                         &TextData_AddEffectInfo::ReadTextData);

bool TextData_AddEffectInfo::ReadTextData(std::string_view text) {
    m_dicTextData_AddEffectInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Icon = 3 };
        auto* effect = NewRow<_TextData_AddEffectInfo>();
        // These are columns 0 and 1; column 2 is skipped before the icon.
        row.Read(0, effect->iIndex, effect->iType);
        row.Read(Icon, effect->str_IconName);
        // Index 3 asks for "TextData.AddEffectInfo.AddEffectName.3". The translated text is
        // stored, so after a change of language the names stay as they are until the table is read
        // again.
        effect->str_EffectName =
            Localization::Translate(fmt::format("TextData.AddEffectInfo.AddEffectName.{}", effect->iIndex));
        m_dicTextData_AddEffectInfo.Add(effect->iIndex, effect);
    });
}
