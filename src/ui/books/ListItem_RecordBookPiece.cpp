/*
 * Shows one piece of a record's picture and lights it up when it is selected or touched.
 * ItemTypeSetting loads the sprite and resets the state; later SetSelected and LateStep change the
 * flags, and ApplyVisual turns them into colour and touch alpha. TakesTouches also tells whether
 * the piece has data.
 */
#include "ui/books/ListItem_RecordBookPiece.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_RecordPiece.h"
#include "ui/books/UICon_Book_Record.h"

COMPONENT(ListItem_RecordBookPiece, ListItem, FIELDS(_Img_Piece), ACTIONS(ClickItem))

void ListItem_RecordBookPiece::ItemTypeSetting(int iPiece_Index, bool bActive) {
    DataKey = iPiece_Index;
    bOpenCheck = bActive;
    isSelected = isHovered = false;
    const auto* piece = TextDataHolder::GetTextData_RecordPieceInfo().m_dicTextData_RecordPieceInfo.Get(iPiece_Index);
    if (!piece) {
        Log::Warning("[ItemTypeSetting] DataKey {} 조각 정보 없음", iPiece_Index);
        // A piece without data is made invisible and untouchable. SetSelected checks TakesTouches
        // for this reason: ApplyVisual would set a visible colour again.
        _Img_Piece->SetSprite(nullptr);
        _Img_Piece->SetColor(Color::White.WithAlpha(0));
        _Img_Piece->TakesTouches = false;
        return;
    }
    _Img_Piece->SetSprite(Image::NamedSprite("RecordBook/" + piece->strHiddenPiece));
    _Img_Piece->TakesTouches = true;
    ApplyVisual();
}

// A registered piece is transparent, so that the picture below it is visible.
void ListItem_RecordBookPiece::ApplyVisual() {
    constexpr float TouchableFrom = 0.1f, Marked = 130 / 255.f;
    static const Color Glow(1, 200 / 255.f, 146 / 255.f, 1);
    const bool isMarked = isSelected || isHovered;
    if (bOpenCheck) {
        _Img_Piece->TouchAlpha = 0;
        // Marked is 130 / 255, about 0.51, so the picture below still shows through a registered
        // piece that is selected or touched.
        _Img_Piece->SetColor(Color::White.WithAlpha(isMarked ? Marked : 0));
    } else {
        _Img_Piece->TouchAlpha = TouchableFrom;
        _Img_Piece->SetColor(isMarked ? Glow : Color::White);
    }
}
void ListItem_RecordBookPiece::SetSelected(bool on) {
    isSelected = on;
    // If a finger is still on the piece, the next LateStep sets this again.
    isHovered = false;
    if (_Img_Piece->TakesTouches) ApplyVisual();
}

void ListItem_RecordBookPiece::LateStep() {
    bool isOver = false;
    if (!Input::Presses().Empty()) {
        // Only the first press counts, and only the topmost object under it, so a piece covered by
        // something else isn't lit.
        const Ref<SceneObject> top = Pointer::TopUnder(Input::Presses()[0].Position);
        isOver = top && top == Ref<SceneObject>(&_Img_Piece->Object());
    }
    // This runs every frame, so the image is changed only when the finger arrives or leaves.
    if (isOver == isHovered) return;
    isHovered = isOver;
    ApplyVisual();
}

void ListItem_RecordBookPiece::ClickItem() {
    Object().GetComponentInParent<UICon_Book_Record>()->ChoosePiece(this);
}
