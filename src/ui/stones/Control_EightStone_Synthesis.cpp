/*
 * Fills pages with stones of one board and has the server join them. SynthesisPages keeps the
 * pages and gets from the overrides here a stone's grade, the number held, the drawing of a seat
 * and the sending. The board is not kept in this class but in CheckEightStoneType of the window's
 * ResultCon, so a choice made here also holds for the other pages of the window. Every choice of a
 * board goes through ShowBoard, which resets the pages as well. The server's answer arrives in
 * SynthesisNetworkResult.
 */
#include "ui/stones/Control_EightStone_Synthesis.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/rules/HeldPieces.h"
#include "game/state/NewPieces.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/synthesis/Control_SynthesisBouns.h"
#include "ui/growth/synthesis/ListItem_Synthesis.h"
#include "ui/growth/synthesis/SynthesisCounts.h"
#include "ui/stones/Control_EightStoneInfo_Combine.h"
#include "ui/stones/Control_EightStone_Result.h"
#include "ui/stones/EightStoneIcon.h"
#include "ui/stones/UICon_EightStone.h"

COMPONENT(Control_EightStone_Synthesis, SynthesisPages,
          FIELDS(listItem_Synthesis, Image_Black, Image_White, Image_Auto, Text_Black, Text_White, Text_Chance,
                 Text_NormalCnt, Text_HighCnt, Text_RareCnt, Text_HeroCnt, Control_SynthesisBouns),
          ACTIONS(AutoAddPageData, OnClickBlack, OnClickWhite))
// Parts of SynthesisPages that this window does without.
OPTIONAL(Control_EightStone_Synthesis, _List_MaterialCountText, Obj_SynthesisEffect, _AutoEquipBtnCool)

static constexpr int BestGrade = Limits::BestEightStone;

static const Dictionary<int, _TextData_EightStoneInfo*>& Stones() {
    return TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo;
}

// The result is dereferenced at once, so this component must sit below a UICon_EightStone.
UICon_EightStone& Control_EightStone_Synthesis::Window() const {
    return *Object().GetComponentInParent<UICon_EightStone>();
}

void Control_EightStone_Synthesis::Open() {
    UICon::Open();
    // Takes over the board that the window is showing, and resets the pages on the way.
    ShowBoard(Window().ResultCon->CheckEightStoneType);
    Text_Chance->SetText(RiseChanceText());
    // Eight stones have no numbers of their own here and in SynthesisNetworkResult, but those of zodiac stones.
    ShowPart(Control_SynthesisBouns, Game().SynthesisDefine_Check(RewardType::ZodiacStone));
}
void Control_EightStone_Synthesis::Close() {
    // A page that is not shown is left alone, so a second Close gives nothing back.
    if (!IsShown(Ref<SceneObject>(&Object()))) return;
    GiveBackAll();
    Object().SetActive(false);
}

void Control_EightStone_Synthesis::OnClickBlack() {
    ShowBoard(StoneBoard::Black);
}
void Control_EightStone_Synthesis::OnClickWhite() {
    ShowBoard(StoneBoard::White);
}
// The shared field is written first, because Joinable reads the board from there and not from a
// parameter. The flag for AlphaChange is true for the board that was not chosen.
void Control_EightStone_Synthesis::ShowBoard(int board) {
    Window().ResultCon->CheckEightStoneType = board;
    UICon_EightStone::AlphaChange(Image_Black, Text_Black, board == StoneBoard::White);
    UICon_EightStone::AlphaChange(Image_White, Text_White, board == StoneBoard::Black);
    UIManager::instance->Select_ListItemT(nullptr);
    PageReset();
}

// --- The stones

int Control_EightStone_Synthesis::GradeOf(int piece) const {
    // -1 for a piece that the table does not have. It lies below the grades that Joinable admits,
    // which begin at 1.
    const auto* stone = Stones().Get(piece);
    return stone ? stone->iES_Grade : -1;
}
int Control_EightStone_Synthesis::HeldOf(int piece) const {
    return HeldEightStones(piece);
}
// Stones of BestGrade are left out here, and AddPageData refuses them with a message. Grade 0 is
// left out too.
List<int> Control_EightStone_Synthesis::Joinable() const {
    const int board = Window().ResultCon->CheckEightStoneType;
    List<int> pieces;
    for (const auto& [index, stone] : Stones())
        if (stone->iES_Type == board && stone->iES_Grade >= 1 && stone->iES_Grade < BestGrade) pieces.Add(index);
    return pieces;
}
void Control_EightStone_Synthesis::SetHeld(int piece, int count) {
    SetHeldEightStones(piece, count);
}
void Control_EightStone_Synthesis::RefreshList() {
    Window().ListCon->ListAnew();
}

void Control_EightStone_Synthesis::AddPageData(const Ref<ListItem_EightStone>& row) {
    if (GradeOf(row->DataKey) == BestGrade)
        return GameScreen::Toast(GameMain::GetTranslationFile("SYSTEM.GRADE.CANT.USE", "<GRADE>",
                                                              TextData_ItemInfo::GetRankText(BestGrade)));
    // The base must be named: this class has its own AddPageData for rows, which hides the one
    // that takes a piece.
    SynthesisPages::AddPageData(row->DataKey);
}
void Control_EightStone_Synthesis::AutoAddPageData() {
    FillPages(Window().ListCon->iClassList());
}

// --- Showing

void Control_EightStone_Synthesis::ShowSeat(int seat, int piece) {
    // A seat without a place in listItem_Synthesis is skipped.
    if (!listItem_Synthesis.Has(seat)) return;
    ListItem_Synthesis& place = *listItem_Synthesis[seat];
    place.Index = piece;
    // Piece 0 is an empty seat: Index becomes 0 and the icon is hidden without being given a
    // stone.
    ShowPart(place.EightStoneIcon, piece != 0);
    if (piece != 0) place.EightStoneIcon->SetIcon(piece);
}
// The total is not used. The call serves as the moment to bring the automatic button and the
// counts up to date.
void Control_EightStone_Synthesis::CostShown(int64_t) {
    LightAuto(Image_Auto);
    const ByGrade ready = ReadyByGrade();
    int grade = 0;
    for (const Ref<Text>& label : {Text_NormalCnt, Text_HighCnt, Text_RareCnt, Text_HeroCnt}) {
        // Raised before it is used, so the first label shows ready[1] and the fourth ready[4]. The
        // order of the labels in the list above is therefore the order of the grades.
        ++grade;
        WriteText(label,
                  Words("SYSTEM.BASIC.GRADE.MULTIPLY." + ToText(grade)) + ToText(ready[static_cast<size_t>(grade)]));
    }
}

// --- Joining

void Control_EightStone_Synthesis::Send(const List<int>& pieces) {
    Game().networkMain->EightStoneCombine(pieces);
}
void Control_EightStone_Synthesis::SynthesisNetworkResult(std::span<const int> made) {
    NewPieces::Add(enum_UICon::UICon_EightStone, Take(made));
    ShowMade(GachaType::ZODIAC, made);
}
