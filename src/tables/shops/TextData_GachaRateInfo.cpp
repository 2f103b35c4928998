#include "tables/shops/TextData_GachaRateInfo.h"

#include "engine/Log.h"
#include "game/Localization.h"
#include "tables/TableReader.h"

TextData_GachaRateInfo& TextDataHolder::GetTextData_GachaRateInfo() {
    return Held<TextData_GachaRateInfo>();
}
static const TableResource gachaRateInfo("Harvolen_GachaRateInfo", TextDataHolder::GetTextData_GachaRateInfo,
                                         &TextData_GachaRateInfo::ReadTextData);

bool TextData_GachaRateInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Kind = 2 };
        auto* rate = NewRow<_TextData_GachaRateInfo>();
        row.Read(0, rate->iGacha_Index);
        row.Read(Kind, rate->iGacha_Type, rate->iGacha_Group, rate->iGacha_RandomIDX, rate->iGacha_UponCnt,
                 rate->iGacha_Percent);
        rate->strGacha_Name = Localization::Translate(fmt::format(
            "TextData.GachaRateInfo.Name.{}.{}.{}", rate->iGacha_Type, rate->iGacha_RandomIDX, rate->iGacha_UponCnt));
        m_dicMapping.Ensure(rate->iGacha_Group).Add(rate);
        if (m_dicTextData_GachaRateInfo.Contains(rate->iGacha_Index))
            Log::Error("The draw {} stands twice in its table", rate->iGacha_Index);
        else
            m_dicTextData_GachaRateInfo.Add(rate->iGacha_Index, rate);
    });
}
