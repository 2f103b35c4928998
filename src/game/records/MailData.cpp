/*
 * Gives each attachment of a letter its item data where it has some, and works out when a note was
 * sent.
 */
#include "game/records/MailData.h"

#include "game/items/ItemLiveData_New.h"
#include "protocol/Limits.h"
#include "protocol/PackedDetails.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"

MailData::MailData(const Mail& received) : Mail(received) {
    const auto& items = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
    for (int i = 0; i < m_byType.Count(); ++i) {
        const int64_t index = m_dwVar1[i];
        // The range is checked before the cast to int, which would otherwise turn 4294967301 into
        // item 5.
        const bool isItem = m_byType[i] == ToInt(enum_CoinType::Item) && index > 0 && index <= INT32_MAX &&
                            items.Contains(static_cast<int>(index));
        const bool hasQualities = MailedDetail::IsCertain.In(_ui32Identify[i]) != 0;
        // Adds null, too, so that the list keeps the same places as m_byType.
        _LivedataNew.Add(isItem && hasQualities ? std::make_shared<ItemLiveData_New>(received, i) : nullptr);
    }
}

uint32_t NoteData::SentAt() const {
    constexpr uint32_t Kept = Limits::LettersStay * 24 * 3600;
    return m_dwLimitTime - Kept;
}
