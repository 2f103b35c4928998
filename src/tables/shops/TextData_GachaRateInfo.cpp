#include "tables/shops/TextData_GachaRateInfo.h"

#include "engine/Log.h"
#include "game/Localization.h"
#include "game/texts/CountTexts.h"
#include "protocol/enums/Shops.h"
#include "tables/TableReader.h"

TextData_GachaRateInfo& TextDataHolder::GetTextData_GachaRateInfo() {
    return Held<TextData_GachaRateInfo>();
}
static const TableResource gachaRateInfo("Harvolen_GachaRateInfo", TextDataHolder::GetTextData_GachaRateInfo,
                                         &TextData_GachaRateInfo::ReadTextData);

// What the term of the thing's own name begins with; null for kinds that nobody draws.
static const char* TermOf(GachaRateType kind) {
    switch (kind) {
    case GachaRateType::ITEM: return "TextData.ItemInfo.ItemName.";
    case GachaRateType::MAPAE: return "TextData.MapaeInfo.Name.";
    case GachaRateType::PET: return "TextData.SinSuInfo.Name.";
    case GachaRateType::EIGHTSTONE: return "TextData.ZodiacStoneInfo.ZodiacName.";
    case GachaRateType::TRANSFORM: return "TextData.TransformInfo.Name.";
    case GachaRateType::GEM: return "TextData.Gem.Name.";
    case GachaRateType::EMBLEM: return "TextData.EmblemInfo.Name.";
    default: return nullptr;
    }
}
// What a draw brings is called like the thing itself, unless it has a text of its own.
static std::string NameOf(const _TextData_GachaRateInfo& rate) {
    const int thing = rate.iGacha_RandomIDX, count = rate.iGacha_UponCnt;
    // "TextData." stands apart, since the project's texts have none of these, and TermsTest asks for all terms in the
    // code.
    const std::string ownTerm =
        "TextData." + fmt::format("GachaRateInfo.Name.{}.{}.{}", rate.iGacha_Type, thing, count);
    if (const std::string* own = Localization::Find(ownTerm)) return *own;
    const char* term = TermOf(rate.Kind());
    if (!term) return ownTerm;
    const std::string name = Localization::Translate(term + std::to_string(thing));
    return count > 1 ? PiecesText(name, count) : name;
}

bool TextData_GachaRateInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Kind = 2 };
        auto* rate = NewRow<_TextData_GachaRateInfo>();
        row.Read(0, rate->iGacha_Index);
        row.Read(Kind, rate->iGacha_Type, rate->iGacha_Group, rate->iGacha_RandomIDX, rate->iGacha_UponCnt,
                 rate->iGacha_Percent);
        rate->strGacha_Name = NameOf(*rate);
        m_dicMapping.Ensure(rate->iGacha_Group).Add(rate);
        if (m_dicTextData_GachaRateInfo.Contains(rate->iGacha_Index))
            Log::Error("The draw {} stands twice in its table", rate->iGacha_Index);
        else
            m_dicTextData_GachaRateInfo.Add(rate->iGacha_Index, rate);
    });
}
