/*
 * Fills a row of the list of coming battles and sends the player on when he presses it. Show keeps
 * its own copy of the war, ShowWhat words what a press does, and ClickWar carries it out. Nothing
 * stores whether the way is open: each of them asks IsOpen again, and the countdown merely redraws
 * the row when the time comes. The free functions at namespace level answer similar questions from
 * the list in OwnState, without a row.
 */
#include "ui/castles/siege/WarCalendar.h"

#include "engine/DateTime.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/state/OwnState.h"
#include "game/state/WarsAhead.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/Castles.h"
#include "requests/CastleOrders.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo_New.h"
#include "ui/castles/siege/Uicon_Siege.h"
#include "ui/framework/UIManager.h"
#include "ui/older/castles/CastleUIContainer.h"

COMPONENT(ListItem_War, Component, FIELDS(Button_War, Text_War, Text_When, Text_What), ACTIONS(ClickWar))

namespace {
// What a battle is about, by its number in OlderCastle. Only the newer window for castles shows the keep.
enum class Prize { Castle, StrongPoint, Keep, CastleOfServers };
// Every number without a case of its own counts as a strong point, so a further kind of castle
// needs a case here, or it would be named and entered like one.
Prize PrizeOf(int castle) {
    switch (castle) {
    case OlderCastle::Keep: return Prize::Keep;
    case OlderCastle::Main: return Prize::Castle;
    case OlderCastle::OfServers: return Prize::CastleOfServers;
    default: return Prize::StrongPoint;
    }
}

std::string NameOfKeep() {
    const auto* castle = TextDataHolder::GetTextData_CastleInfo_New().Find(HomeCastle);
    return castle ? castle->strCastle_Name : "";
}
// Volunteers see one name for all strong points, while a fighter's row names the very point he
// fights for. The keep is the exception that takes its name from the newer table.
std::string NameOf(const stWarAhead& war) {
    const Prize prize = PrizeOf(war.i32Castle);
    if (prize == Prize::Keep) return NameOfKeep();
    const bool isAnyPoint = prize == Prize::StrongPoint && war.i32Part == stWarAhead::CanVolunteer;
    return isAnyPoint ? Words("UI.CASTLE.STRONG_POINTS") : CastleUIContainer::GetCastleName(war.i32Castle);
}
std::string With(const char* text, uint32_t time) {
    return GameMain::GetTranslationFile(text, "<TIME>", HourText(time));
}
bool IsOpen(const stWarAhead& war) {
    return CountDown::IsOver(war.ui32From);
}
// Texts for what a press does now, from when on it does so, and what it says if the player is too early.
struct WayIntoWar {
    const char *Now, *From, *TooEarly;
};
constexpr WayIntoWar toFight{"UI.SIEGE.WARS.GO", "UI.SIEGE.WARS.FROM", "UI.SIEGE.WARS.GO_LATER"};
constexpr WayIntoWar toVolunteer{"UI.SIEGE.WARS.VOLUNTEER", "UI.SIEGE.WARS.FROM_VOLUNTEER",
                                 "UI.SIEGE.WARS.VOLUNTEER_LATER"};
// Any part other than Fights gets the volunteers' texts.
const WayIntoWar& WayInto(const stWarAhead& war) {
    return war.i32Part == stWarAhead::Fights ? toFight : toVolunteer;
}
} // namespace

// The stamp and the server's present time go through the same conversion before their dates are
// compared, so "today" follows the same calendar as the hour shown. At 23:50, a battle at 00:10 is
// written with its date, though it is only twenty minutes away.
std::string HourText(uint32_t stamp) {
    const DateTime moment = GameMain::GetDateTime_ByLocal(stamp);
    const bool isToday = moment.Date() == GameMain::GetDateTime_ByLocal(CountDown::ServerNow()).Date();
    const std::string hour = TimeOfDayText(moment);
    return isToday ? Words("UI.TODAY.TODAY") + " " + hour
                   : WrittenDate(moment, Words("UI.SIEGE.WARS.DAY")) + " " + hour;
}
std::string VolunteeringText(int castle) {
    // Strong points needn't be distinguished, since all are fought for at the same time.
    const List<stWarAhead>& wars = OwnState<WarsAhead>().Wars;
    // The first match in the list's order counts; times aren't compared.
    const auto war = std::ranges::find_if(wars, [&](const stWarAhead& one) {
        return one.i32Part == stWarAhead::CanVolunteer && PrizeOf(one.i32Castle) == PrizeOf(castle);
    });
    if (war == wars.end()) return {};
    if (!IsOpen(*war))
        return GameMain::GetTranslationFile("UI.SIEGE.VOLUNTEER.NEXT", {"<CASTLE>", "<START>"},
                                            {NameOf(*war), HourText(war->ui32Start)});
    // With a start at 20:00 and a last moment of 20:30, the text for latecomers is chosen; if both
    // are 20:00, the plain one.
    const bool takesLatecomers = war->ui32Last > war->ui32Start;
    return GameMain::GetTranslationFile(takesLatecomers ? "UI.SIEGE.VOLUNTEER.UNTIL_LATE" : "UI.SIEGE.VOLUNTEER.UNTIL",
                                        {"<TIME>", "<START>"}, {HourText(war->ui32Last), HourText(war->ui32Start)});
}
// Compares the exact number of the castle, unlike VolunteeringText, which compares kinds. The
// result is also 0 if the list has no fight of the player there, so 0 alone doesn't prove that
// there is a war.
uint32_t WayOpensAt(int castle) {
    for (const stWarAhead& war : OwnState<WarsAhead>().Wars)
        if (war.i32Castle == castle && war.i32Part == stWarAhead::Fights && !IsOpen(war)) return war.ui32From;
    return 0;
}

std::string GoLaterText(uint32_t from) {
    return With(toFight.TooEarly, from);
}

void ListItem_War::Show(const stWarAhead& shown) {
    war = shown;
    Text_War->SetText(NameOf(war));
    Text_When->SetText(With("UI.SIEGE.WARS.START", war.ui32Start));
    ShowWhat();
    // Stopped in any case: if the new war is already open, no other countdown follows, and the one
    // for the previous war would run on.
    untilOpen.Stop();
    if (!IsOpen(war))
        untilOpen.Start(*this, war.ui32From, [this](int64_t left) {
            // The row shows a fixed hour and not the time left, so only the end of the countdown
            // changes it.
            if (left == 0) ShowWhat();
        });
}
void ListItem_War::ShowWhat() {
    const WayIntoWar& way = WayInto(war);
    ShowPart(Button_War, IsOpen(war)); // the text lies on the button; without it, the text only says from when on
    Text_What->SetText(IsOpen(war) ? Words(way.Now) : With(way.From, war.ui32From));
}
// The part is looked at before the prize, since volunteers go to the same window whatever the
// castle. Only the others reach the switch, where a strong point needs its number passed on, while
// each other prize has a fixed destination.
void ListItem_War::ClickWar() {
    if (!IsOpen(war)) return GameScreen::Toast(With(WayInto(war).TooEarly, war.ui32From));
    if (war.i32Part == stWarAhead::CanVolunteer) return CastleUIContainer::OpenForVolunteers(war.i32Castle);
    switch (PrizeOf(war.i32Castle)) {
    case Prize::Castle: return Uicon_Siege::OpenWays();
    case Prize::StrongPoint: return CastleOrders::Move(war.i32Castle);
    case Prize::Keep: return UIManager::instance->UIOpen(enum_UICon::UICon_QuickCastle, HomeCastle);
    case Prize::CastleOfServers: return UIManager::instance->UIOpen(enum_UICon::UICon_QuickCastle, CastleOfServers);
    }
}
