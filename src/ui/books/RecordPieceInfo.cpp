/*
 * Shows one piece of a record and sends the player's requests for it. SetPieceInfo picks between
 * two states: for a locked piece it shows the material and the basic option, for an open one
 * RecordOptionCon shows the piece's option and the price of a new draw. Drawn options wait in the
 * game's list_lastSelectedOption, and while the choice among them is open, a select button
 * replaces the one for drawing. The clicks don't change the panel themselves; OfferChoice and
 * SetButtonState bring it up to date later.
 */
#include "ui/books/RecordPieceInfo.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_RecordBook.h"
#include "tables/books/TextData_RecordPiece.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_RecordOption.h"

COMPONENT(RecordOptionCon, Component,
          FIELDS(Listitem_Normal, _Material_Icon, _Text_Cost, _Text_Material, _Btn_OptionSelect, _Btn_OptionReroll,
                 Obj_Price),
          ACTIONS())
COMPONENT(RecordPieceInfo, Component,
          FIELDS(_Img_Piece, _Btn_Regist, _Text_PieceName, _Text_Explain, _Text_Flavor, _PieceIcon, MaterialInfoCon,
                 _Btn_Probability, ObtionTradeCon, _Rect_Scroll, _listItem_BasicOption),
          ACTIONS(ClickRegistPiece, ClickOptionReroll, ClickOptionSelect, ClickOptionProb))

namespace {
const _TextData_RecordOption* FindOption(uint32_t index) {
    return TextDataHolder::GetTextData_RecordOptionInfo().m_dicTextData_RecordOptionInfo.Get(static_cast<int>(index));
}
void ShowOption(const Ref<ListItem_RecordOption>& row, const _TextData_RecordOption& option) {
    ShowPart(row, true);
    // The row may still carry the mark of an earlier choice.
    ShowPart(row->selectEff, false);
    row->Setting(option.iAbilityType, option.iAbilityValue, option.strEffName, static_cast<uint32_t>(option.iIndex));
}
void ShowMaterial(const Ref<ItemIcon_New>& icon, const RecordPieceMaterial& material) {
    icon->SetItemIcon(material.iMaterialID, false, material.iValue);
}
} // namespace

// --- The option

const _TextData_RecordPiece* RecordOptionCon::PieceToChooseFor() {
    // Drawn options wait in this list, so an empty one means that there is nothing to choose. The
    // piece is that of the last draw, which needn't be the one shown. The result is also null if
    // the tables lack the piece or its record.
    if (Game().list_lastSelectedOption.Empty()) return nullptr;
    const auto* piece = TextDataHolder::GetTextData_RecordPieceInfo().m_dicTextData_RecordPieceInfo.Get(
        static_cast<int>(Game().lastSelectedPieceIndex));
    const auto& records = TextDataHolder::GetTextData_RecordBookInfo().m_dicTextData_RecordBookInfo;
    return piece && records.Contains(piece->iRecord_Index) ? piece : nullptr;
}
// True means that no choice is open, not that the player has marked an option. If one is open, he
// also gets a message.
bool RecordOptionCon::IsSelectedOption() {
    if (IsChoiceOpen()) AskToChoose();
    return !IsChoiceOpen();
}
void RecordOptionCon::AskToChoose() {
    ToastWords("UI.RECORD_BOOK.ERROR.NONSELECT_OPTION");
}
void RecordOptionCon::SetOptionList(int chronicleIndex, int pieceSlotIndex) {
    const auto record = Game().dic_RegistRecordList.Get(static_cast<uint32_t>(chronicleIndex));
    if (!record) return Log::Warning("[SetOptionList] 기록첩 {} 없음", chronicleIndex);
    if (!record->List_PieceOptionIndex.Has(pieceSlotIndex))
        return Log::Warning("[SetOptionList] 조각 슬롯 인덱스 {} 범위 초과", pieceSlotIndex);
    const uint32_t index = record->List_PieceOptionIndex[pieceSlotIndex];
    if (index == 0) return Log::Info("[SetOptionList] 조각 {}는 아직 해금되지 않음", pieceSlotIndex);
    const _TextData_RecordOption* option = FindOption(index);
    if (!option) return Log::Warning("[SetOptionList] 옵션 인덱스 {} 정보 없음", index);
    // The checks above come first, so a failed one leaves the rows as they were. An unlocked piece
    // has one option, which takes the first row.
    for (const Ref<ListItem_RecordOption>& row : Listitem_Normal) ShowPart(row, false);
    if (!Listitem_Normal.Empty()) ShowOption(Listitem_Normal[0], *option);
}
void RecordOptionCon::SetOptionList_Reroll(const List<uint32_t>& rerollOptionIndices) {
    if (rerollOptionIndices.Empty()) return Log::Warning("[SetOptionList_Reroll] 옵션 인덱스 리스트가 비어있음");
    // Forgets the former choice, since ClickOptionSelect sends the option stored here. Choose
    // lights the button again.
    _Selected_RecordOptionList = nullptr;
    SetLit(_Btn_OptionSelect, false);
    for (int i = 0; i < std::min(Listitem_Normal.Count(), rerollOptionIndices.Count()); ++i) {
        const uint32_t index = rerollOptionIndices[i];
        if (index == 0) continue;
        if (const _TextData_RecordOption* option = FindOption(index))
            ShowOption(Listitem_Normal[i], *option);
        else
            Log::Warning("[SetOptionList_Reroll] 옵션 인덱스 {} 정보 없음", index);
    }
}
void RecordOptionCon::Choose(const Ref<ListItem_RecordOption>& option) {
    _Selected_RecordOptionList = option;
    for (const Ref<ListItem_RecordOption>& row : Listitem_Normal) ShowPart(row->selectEff, row == option);
    SetLit(_Btn_OptionSelect, true);
}

void RecordOptionCon::Set_Text_Coin(int cost) {
    PriceLook::ShowPrice(_Text_Cost, cost, enum_CostType::Coin);
}
void RecordOptionCon::Set_MaterialCon(const _TextData_RecordPiece* materialItem) {
    const RecordPieceMaterial& material = materialItem->list_RecordPieceMaterials[materialItem->ToReroll];
    ShowMaterial(_Material_Icon, material);
    // The result of ShowItemsNeeded decides whether the button can be used, so the text and the
    // button are based on the same count.
    SetUsable(_Btn_OptionReroll, PriceLook::ShowItemsNeeded(_Text_Material, material.iValue, material.iMaterialID));
}

// --- The piece

int RecordPieceInfo::IPieceIdx() const {
    return textData ? textData->iIndex : -1;
}
void RecordPieceInfo::SetPieceInfo(const _TextData_RecordPiece& piece, const std::shared_ptr<Sprite>& picture,
                                   bool bOpen) {
    // The height of the texts, depending on what stands below them.
    constexpr float BelowOption = 540, BelowMaterial = 465;
    // Stored first, because SetBasicOption and ShowMeans read it. Just the pointer is kept, so the
    // table row must live as long as the panel uses it.
    textData = &piece;
    _Img_Piece->SetSprite(picture);
    _Text_PieceName->SetText(Words("UI.RECORD_BOOK.PIECE.MATERIAL.NAME." + std::to_string(piece.iIndex)));
    const RecordPieceMaterial& material = piece.list_RecordPieceMaterials[piece.ToRegister];
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(material.iMaterialID);
    _Text_Explain->SetText(item ? item->GetName(false) : "");
    ShowMaterial(_PieceIcon, material);
    ShowPart(MaterialInfoCon, !bOpen);
    ShowPart(ObtionTradeCon, bOpen);
    // X is kept and the lower edge moves: 540 leaves 75 more below the texts than 465.
    _Rect_Scroll->SetOffsetMin({_Rect_Scroll->OffsetMin().X, bOpen ? BelowOption : BelowMaterial});
    if (bOpen)
        ObtionTradeCon->SetOptionList(piece.iRecord_Index, piece.iPiece_Index - 1);
    else
        SetBasicOption();
    _Text_Flavor->SetText(Words(bOpen
                                    ? fmt::format("UI.RECORD_BOOK.PIECE.Story.{}.{}", piece.iRecord_Index, piece.iIndex)
                                    : "UI.RECORD_BOOK.PIECE.NON_REGIST"));
    SetButtonState(bOpen);
    ShowMeans();
}
void RecordPieceInfo::ShowMeans() {
    // The method can be called before a piece is set and then does nothing.
    if (!textData) return;
    const RecordPieceMaterial& material = textData->list_RecordPieceMaterials[textData->ToRegister];
    SetUsable(_Btn_Regist, Game().CountToSpend(material.iMaterialID) >= material.iValue);
    ShowPriceOfDraw(*textData);
}
void RecordPieceInfo::ShowPriceOfDraw(const _TextData_RecordPiece& piece) {
    ObtionTradeCon->Set_Text_Coin(piece.iCostValue);
    ObtionTradeCon->Set_MaterialCon(&piece);
}
void RecordPieceInfo::SetBasicOption() {
    // Hidden first, so that the row stays away if the piece has no basic option, which is 0, or if
    // the table lacks it.
    ShowPart(_listItem_BasicOption, false);
    if (textData->iRewardOption == 0) return;
    if (const _TextData_RecordOption* option = FindOption(static_cast<uint32_t>(textData->iRewardOption)))
        ShowOption(_listItem_BasicOption, *option);
    else
        Log::Warning("[SetBasicOption] 옵션 인덱스 {} 정보 없음", textData->iRewardOption);
}
void RecordPieceInfo::OfferChoice() {
    // Takes the piece of the last draw instead of textData, so that the options and the price
    // belong together.
    const _TextData_RecordPiece* piece = RecordOptionCon::PieceToChooseFor();
    if (!piece) return;
    ObtionTradeCon->SetOptionList_Reroll(Game().list_lastSelectedOption);
    ShowPriceOfDraw(*piece); // the draw has used up some of the material
    SetButtonState(true);
}
// Of the buttons to register, select and reroll, exactly one is shown: register while the piece is
// locked, select while a choice is open, reroll otherwise. The price is hidden during a choice, as
// no new draw can be made then.
void RecordPieceInfo::SetButtonState(bool bOpen) {
    ShowPart(_Btn_Regist, !bOpen);
    ShowPart(_Btn_Probability, bOpen);
    const RecordOptionCon& option = *ObtionTradeCon;
    const bool chooses = RecordOptionCon::IsChoiceOpen();
    ShowPart(option._Btn_OptionSelect, bOpen && chooses);
    ShowPart(option._Btn_OptionReroll, bOpen && !chooses);
    ShowPart(option.Obj_Price, !chooses);
}

// --- Requests

void RecordPieceInfo::ClickRegistPiece() {
    // A piece must have been set before this click. It is sent with its own number, not with the
    // slot from 0 that SetOptionList takes.
    Game().networkMain->SendChronicleRegist(static_cast<uint32_t>(textData->iRecord_Index),
                                            static_cast<uint32_t>(textData->iPiece_Index));
}
void RecordPieceInfo::ClickOptionReroll() {
    // The lambda copies the pointer, so the request is for the piece that was clicked, even if the
    // panel shows another one by the time it runs.
    const auto draw = [piece = textData] {
        Game().networkMain->SendChronicleOptionReroll(static_cast<uint32_t>(piece->iRecord_Index),
                                                      static_cast<uint32_t>(piece->iPiece_Index));
    };
    Dialogs::Pay(textData->iCostValue, enum_CostType::Coin, draw);
}
void RecordPieceInfo::ClickOptionSelect() {
    const Ref<ListItem_RecordOption>& chosen = ObtionTradeCon->_Selected_RecordOptionList;
    // Without a marked option the player is asked to choose one, and no request is sent.
    if (!chosen) return RecordOptionCon::AskToChoose();
    Game().networkMain->SendChronicleOptionSelect(static_cast<uint32_t>(textData->iRecord_Index),
                                                  static_cast<uint32_t>(textData->iPiece_Index), chosen->iOptionIndex);
}
void RecordPieceInfo::ClickOptionProb() {
    UIManager::instance->ConfirmWin_RecordOptionProb(textData->iOptionGroup);
}
