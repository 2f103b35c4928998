/*
 * Collects the indexes of records worth a reminder from two sources: complete records whose reward
 * hasn't been taken, and locked pieces whose material is in the bag. The bag is summed up by item
 * first, so that stacks count together: 3 and 4 are enough for 5. The set holds a record once,
 * even if both sources or several pieces name it.
 */
#include "ui/books/ReadyRecords.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/GrowthRecords.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_RecordPiece.h"

std::set<int> ReadyRecords() {
    std::map<int, int64_t> spare; // without bound ones: they would do, but the player isn't reminded of them
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (item->MayBeSpent() && !item->boundType) spare[item->index] += item->qtx;

    std::set<int> ready;
    for (const auto& [index, record] : Game().dic_RegistRecordList)
        if (record && record->IsActive && record->IsComplete && !record->IsReceiveReward)
            ready.insert(static_cast<int>(index));
    for (const auto& [index, piece] : TextDataHolder::GetTextData_RecordPieceInfo().m_dicTextData_RecordPieceInfo) {
        if (piece->list_RecordPieceMaterials.Empty()) continue;
        const RecordPieceMaterial& material = piece->list_RecordPieceMaterials[piece->ToRegister];
        const auto held = spare.find(material.iMaterialID);
        if (held == spare.end() || held->second < material.iValue) continue;
        const auto record = Game().dic_RegistRecordList.Get(static_cast<uint32_t>(piece->iRecord_Index));
        // Pieces count from 1 and the option list from 0, so piece 1 is at place 0.
        const int place = std::max(0, piece->iPiece_Index - 1);
        if (record && record->IsActive && record->List_PieceOptionIndex.Has(place) && !record->IsPieceUnlocked(place))
            ready.insert(piece->iRecord_Index);
    }
    return ready;
}
