// Views of the maps where all players fight each other: the forsaken land, and the hunting grounds shared by several
// servers.
#include "ui/dungeons/BSUI_DugeonInfo.h"

#include "engine/TextTools.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/rules/PlaceRules.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/enums/DungeonActions.h"
#include "protocol/enums/Interface.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_WorldHuntingInfo.h"
#include "tables/dungeons/TowerTables.h"
#include "ui/framework/UIManager.h"

using Map = enum_MapType;

// --- The forsaken land: from each of its three floors, buttons lead to the other two

void BSUI_DugeonInfo::MapCheck_ForsakenLand() {
    // Begin has to come first: it shows the floor buttons, and the updates after it hide them
    // again if no other floor is open yet.
    Begin({LimitTimeCon, _ForsakenLandInfoCon, _ForsakenLandMoveFloorButtonCon});
    UpdateForsakenLand_CurFloorText();
    Update_ForsakenLand_ScoreText();
    StartTimer("ForsakenLandDungeonTimeProcess");
}
void BSUI_DugeonInfo::AskForLandResult() {
    // The visible box is the only sign that the player was in the land. So this must run before
    // the view of the next map hides it with Begin.
    const bool wasThere = IsShown(_ForsakenLandInfoCon);
    if (wasThere && Game().iForsakenLandRankInfo_MyScore > 0) Game().networkMain->SendForsakenLand_Result();
}
void BSUI_DugeonInfo::ForsakenLandDungeonTimeProcess() {
    Tick(EndOfPlace(Map::ForsakenLandDungeon), "ForsakenLandDungeonTimeProcess", Text_LimitTime);
}

// The lower of the two other floors is on the left: from floor 1, the buttons lead to 0 and 2. An
// unknown floor gives -1 twice, which IsFloorOpen takes as closed.
BSUI_DugeonInfo::FloorsBeside BSUI_DugeonInfo::SetForsakenFloorValue(int iCurFloor) {
    switch (iCurFloor) {
    case 0: return {1, 2};
    case 1: return {0, 2};
    case 2: return {0, 1};
    default: return {-1, -1};
    }
}
// Depends on the button pressed last and on the current floor, so
// iClick_ForsakenLand_NextFloorType must be set before the call. On an unknown floor the result is
// -1.
int BSUI_DugeonInfo::AskedFloor() const {
    const FloorsBeside floors = SetForsakenFloorValue(Game().iForsakenLand_CurFloor);
    return iClick_ForsakenLand_NextFloorType == LeftButton ? floors.Left : floors.Right;
}
// Points open the other floors.
static bool IsFloorOpen(int floor, int score) {
    // The first floor needs no points. A floor of -1 fails the second test before the table is
    // asked.
    return floor == 0 ||
           (floor > 0 && score >= TextDataHolder::GetTextData_ForsakenLandInfo().GetOpenFloorMaxValue(floor));
}
// Needs both the floor and the points, and so it is called after a change of either. The box
// around the buttons disappears when neither leads to an open floor.
void BSUI_DugeonInfo::ShowWaysToFloors() {
    const int score = Game().iForsakenLandRankInfo_MyScore;
    const FloorsBeside beside = SetForsakenFloorValue(Game().iForsakenLand_CurFloor);
    const bool bIsOpenNextMoveBtn_Left = IsFloorOpen(beside.Left, score),
               bIsOpenNextMoveBtn_Right = IsFloorOpen(beside.Right, score);
    ShowWithBox(Text_ForsakenLand_NextFloor_Left, bIsOpenNextMoveBtn_Left);
    ShowWithBox(Text_ForsakenLand_NextFloor_Right, bIsOpenNextMoveBtn_Right);
    ShowPart(_ForsakenLandMoveFloorButtonCon, bIsOpenNextMoveBtn_Left || bIsOpenNextMoveBtn_Right);
}
void BSUI_DugeonInfo::UpdateForsakenLand_CurFloorText() {
    const FloorsBeside beside = SetForsakenFloorValue(Game().iForsakenLand_CurFloor);
    const auto write = [](const Ref<Text>& label, const char* key, int floor) {
        // Players count floors from 1, so floor 0 is written as 1. A missing floor of -1 would
        // read as 0, but ShowWaysToFloors hides that label.
        WriteText(label, ReplaceAll(Words(key), "<FLOOR>", FloorInText(floor + 1)));
    };
    constexpr const char* ToFloor = "UI.BaseScreen.BSUI_DugeonInfo.ForsakenLand.NextFloor.Text";
    write(Text_ForsakenLand_NextFloor_Left, ToFloor, beside.Left);
    write(Text_ForsakenLand_NextFloor_Right, ToFloor, beside.Right);
    write(Text_ForsakenLand_Floor, "UI.BaseScreen.BSUI_DugeonInfo.ForsakenLand.Here.Text",
          Game().iForsakenLand_CurFloor);
    ShowWaysToFloors();
}

void BSUI_DugeonInfo::Update_ForsakenLand_Gauge(float fGaugeFill) {
    if (Image_ForsakenLand_Gauge) Image_ForsakenLand_Gauge->SetFillAmount(fGaugeFill);
}
namespace {
// The gauge shows the player's points in sections, each with the goal at which the next one begins.
struct Section {
    static constexpr int Last = 3;
    int Number = 1, Begin = 0, Goal = 0;

    bool IsFull(int score) const { return score >= Goal; }
    // With a section from 100 to 300, a score of 150 gives 50 / 200 = 0.25. If the table sets a
    // goal no higher than the beginning, the result is 0 instead of a division by zero or a
    // negative part.
    float Part(int score) const {
        if (IsFull(score)) return 1;
        return Goal > Begin ? static_cast<float>(score - Begin) / static_cast<float>(Goal - Begin) : 0;
    }
};
// Section 2 ends at the points that open floor 1, and section 3 at those that open floor 2, the
// same values that IsFloorOpen compares.
int GoalOf(int section) {
    const int floor = section - 1; // floors count from 0, sections from 1
    return TextDataHolder::GetTextData_ForsakenLandInfo().GetOpenFloorMaxValue(floor);
}
// With goals of 100, 300 and 600, a score of 350 lies in section 3, which begins at 300, and fills
// 50 / 300 of it. A score of exactly 300 is already in section 3, with an empty gauge. A score of
// 700 stays in section 3, because the search stops at Last, and fills it.
Section SectionAt(int score) {
    Section section{.Goal = GoalOf(1)};
    // The new section is built completely from the old one before it is assigned, so the old goal
    // becomes the new beginning.
    while (section.IsFull(score) && section.Number < Section::Last)
        section = {section.Number + 1, section.Goal, GoalOf(section.Number + 1)};
    return section;
}
} // namespace
void BSUI_DugeonInfo::Update_ForsakenLand_ScoreText() {
    const int score = Game().iForsakenLandRankInfo_MyScore;
    const Section section = SectionAt(score);
    // This is true only in the last section, as SectionAt steps over every other full one. Then no
    // further goal exists, and the description names none.
    const bool isFull = section.IsFull(score);
    Update_ForsakenLand_Gauge(section.Part(score));
    WriteText(Text_ForsakenLand_Score, ScoreText(score));
    WriteText(Text_ForsakenLand_CurFloor_Title,
              std::to_string(section.Number) +
                  Words("UI.BaseScreen.BSUI_DugeonInfo.ForsakenLand.OpenNextFloorSection.Text"));
    WriteText(Text_ForsakenLand_InfoDesc,
              isFull ? Words("UI.BaseScreen.BSUI_DugeonInfo.ForsakenLand.Desc.Text2")
                     : GameMain::GetTranslationFile("UI.BaseScreen.BSUI_DugeonInfo.ForsakenLand.Desc.Text1", "<SCORE>",
                                                    ScoreText(section.Goal)));
    // The new score may have opened a floor, so the buttons are checked again.
    ShowWaysToFloors();
}

// The values are never read; what counts is that the calls run when the program starts. Both
// functions follow the same news, because it may change the points as well as the floor.
static const bool panelFollowsLand[] = {
    BSUI_DugeonInfo::Follows(Refresh::ForsakenLand, &BSUI_DugeonInfo::Update_ForsakenLand_ScoreText),
    BSUI_DugeonInfo::Follows(Refresh::ForsakenLand, &BSUI_DugeonInfo::UpdateForsakenLand_CurFloorText)};

void BSUI_DugeonInfo::ClickForsakenLandRanking() {
    Game().networkMain->SendForsakenLand_Ranking(LandRanking::Inside);
}
void BSUI_DugeonInfo::ClickForsakenLand_NextFloor(LandButton button) {
    DoublePress::HappensOnce(); // it asks the server a moment later
    // Must be stored before the next statement, where AskedFloor reads it.
    iClick_ForsakenLand_NextFloorType = button;
    // The floor is worked out now and kept in the lambda, so a change of floor or another press
    // during the 0.3 seconds doesn't redirect this request.
    After("Co_SendForsakenLand_Move_Floor", 0.3f,
          [floor = AskedFloor()] { Game().networkMain->SendForsakenLand_Move_Floor(floor); });
}

// --- Hunting grounds shared by several servers

void BSUI_DugeonInfo::MapCheck_WorldHunting() {
    SetDungeonTime();
    // Only the hunting ground of this server tells it, not the one of all servers.
    if (IsOnMap(Map::WorldHunting)) ShowPart(_WorldHuntGoodsInfoCon, true);
}
static void TellOfTokens(const char* key, int coinType) {
    const std::string coin = GameNames::CoinName(enum_CoinType{coinType});
    UIManager::instance->Confirm_BossAppearMsg(ReplaceAll(Words(key), "<COINTYPE>", coin));
}
void BSUI_DugeonInfo::ShowGroundTokens() {
    // On a map without an entry in the table the display stays as it is. The entry names the kind
    // of token, which the message needs.
    if (const auto* ground = TextDataHolder::GetTextData_WorldHuntingInfo().GroundHere())
        UpdateWorldHuntRemainCount(Game().groundTokensLeft, ground->iRefill_Type);
}
void BSUI_DugeonInfo::ShowTokensToday() {
    const auto* ground = TextDataHolder::GetTextData_WorldHuntingInfo().GroundHere();
    // Without an entry neither the kind of token nor the daily limit is known, so there is nothing
    // to compare.
    if (!ground) return;
    const int coin = ground->iRefill_Type;
    UpdateWorldHuntLimitCount(Game().huntTokensToday.Get(coin), ground->iDaily_Limit, coin);
}
static const bool panelFollowsTokens[] = {
    BSUI_DugeonInfo::Follows(Refresh::GroundTokens, &BSUI_DugeonInfo::ShowGroundTokens),
    BSUI_DugeonInfo::Follows(Refresh::TokensToday, &BSUI_DugeonInfo::ShowTokensToday)};

void BSUI_DugeonInfo::UpdateWorldHuntRemainCount(int iRemainder, int iCoinType) {
    WriteText(_Text_Remainder, PercentText(iRemainder));
    if (_Image_Remainder) _Image_Remainder->SetFillAmount(static_cast<float>(iRemainder) / 100);
    // The message isn't limited to once: it appears with each update that reports 0.
    if (iRemainder <= 0) TellOfTokens("SYSTEM.WORLD_HUNT.GOOD_REMAINDER_OVER", iCoinType);
}
void BSUI_DugeonInfo::UpdateWorldHuntLimitCount(int iLimit, int iLimitMax, int iCoinType) {
    WriteText(_Text_Limit, PlacesText(iLimit, iLimitMax, OutOf::WideGrouped));
    // Both numbers are converted first, since a division of integers would give 0 until the limit
    // is reached: 30 of 120 fills 0.25.
    if (_Image_Limit) _Image_Limit->SetFillAmount(static_cast<float>(iLimit) / static_cast<float>(iLimitMax));
    // The server also sends this while the player is on other maps or in a store, where the message would be wrong.
    const bool isHunting = IsOnMap(Map::WorldHunting) || IsOnMap(Map::IntegrationWorldHunting);
    // Only the message depends on where the player is. The text and the gauge above are already up
    // to date, even when it is held back.
    if (iLimit >= iLimitMax && isHunting && !UIManager::instance->IsUIConActive(enum_UICon::UICon_Store))
        TellOfTokens("SYSTEM.WORLD_HUNT.GOOD_LIMIT_OVER", iCoinType);
}

// Sends the same request as TimeDungeonOut, but cancels no countdown here.
void BSUI_DugeonInfo::WorldHuntOut() {
    Game().networkMain->DungeonOut();
}
