// Tables of the books that are not written yet; a written one takes the place of its entry here.
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/books/TextData_RecordPiece.h"

#include "engine/NotBuilt.h"

template <typename Table>
static Table& Empty() {
    static Table table;
    return table;
}

[[gnu::weak]] TextData_ItemDogam& TextDataHolder::GetTextData_ItemDogam() {
    return Empty<TextData_ItemDogam>();
}
[[gnu::weak]] TextData_RecordPiece& TextDataHolder::GetTextData_RecordPieceInfo() {
    return Empty<TextData_RecordPiece>();
}
[[gnu::weak]] void TextData_ItemDogam::DogamAbilitys() {
    NotBuilt("TextData_ItemDogam::DogamAbilitys");
}
[[gnu::weak]] void TextData_ItemDogam::DogamRegist(int) {
    NotBuilt("TextData_ItemDogam::DogamRegist");
}
[[gnu::weak]] void TextData_RecordPiece::PieceAbilitys() {
    NotBuilt("TextData_RecordPiece::PieceAbilitys");
}
