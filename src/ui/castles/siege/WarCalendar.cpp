#include "ui/castles/siege/WarCalendar.h"

#include "engine/DateTime.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/state/OwnState.h"
#include "game/state/WarsAhead.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Castles.h"
#include "requests/CastleOrders.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo_New.h"
#include "ui/castles/CastleViews.h"
#include "ui/castles/siege/Uicon_Siege.h"
#include "ui/framework/UIManager.h"
#include "ui/older/castles/CastleUIContainer.h"

COMPONENT(ListItem_War, Component, FIELDS(Text_War, Text_When, Text_What), ACTIONS(ClickWar))

static std::string NameOf(const stWarAhead& war) {
    const bool isAnyPoint =
        war.i32Part == stWarAhead::CanVolunteer && CastleViews::TypeOf(war.i32Castle) == enum_CastleType::StrongPoint;
    if (isAnyPoint) return Words("UI.CASTLE.STRONG_POINTS");
    if (war.i32Castle != stWarAhead::Keep) return CastleUIContainer::GetCastleName(war.i32Castle);
    const auto* castle = TextDataHolder::GetTextData_CastleInfo_New().Find(ServerCastle);
    return castle ? castle->strCastle_Name : "";
}
static std::string With(const char* text, uint32_t time) {
    return GameMain::GetTranslationFile(text, "<TIME>", HourText(time));
}
static bool IsOpen(const stWarAhead& war) {
    return CountDown::SecondsUntil(war.ui32From) == 0;
}

std::string HourText(uint32_t stamp) {
    const DateTime moment = GameMain::GetDateTime_ByLocal(stamp);
    const bool isToday = moment.Date() == GameMain::GetDateTime_ByLocal(CountDown::ServerNow()).Date();
    const std::string hour = fmt::format("{:02}:{:02}", moment.Hour(), moment.Minute());
    return isToday ? Words("UI.TODAY.TODAY") + " " + hour
                   : WrittenDate(moment, Words("UI.SIEGE.WARS.DAY")) + " " + hour;
}
std::string VolunteeringText(int castle) {
    const stWarAhead* war = nullptr; // all strong points are fought for at the same time
    for (const stWarAhead& one : OwnState<WarsAhead>().Wars)
        if (one.i32Part == stWarAhead::CanVolunteer &&
            CastleViews::TypeOf(one.i32Castle) == CastleViews::TypeOf(castle))
            war = &one;
    if (!war) return {};
    return IsOpen(*war) ? GameMain::GetTranslationFile("UI.SIEGE.VOLUNTEER.UNTIL", {"<TIME>", "<START>"},
                                                       {HourText(war->ui32Last), HourText(war->ui32Start)})
                        : GameMain::GetTranslationFile("UI.SIEGE.VOLUNTEER.NEXT", {"<CASTLE>", "<START>"},
                                                       {NameOf(*war), HourText(war->ui32Start)});
}

void ListItem_War::Show(const stWarAhead& shown) {
    war = shown;
    Text_War->SetText(NameOf(war));
    Text_When->SetText(HourText(war.ui32Start));
    ShowWhat();
    untilOpen.Stop();
    if (!IsOpen(war))
        untilOpen.Start(*this, war.ui32From, [this](int64_t left) {
            if (left == 0) ShowWhat();
        });
}
void ListItem_War::ShowWhat() {
    const bool fights = war.i32Part == stWarAhead::Fights;
    Text_What->SetText(IsOpen(war) ? Words(fights ? "UI.SIEGE.WARS.GO" : "UI.SIEGE.WARS.VOLUNTEER")
                                   : With("UI.SIEGE.WARS.FROM", war.ui32From));
}
void ListItem_War::ClickWar() {
    const bool fights = war.i32Part == stWarAhead::Fights;
    if (!IsOpen(war))
        return GameScreen::Toast(
            With(fights ? "UI.SIEGE.WARS.GO_LATER" : "UI.SIEGE.WARS.VOLUNTEER_LATER", war.ui32From));
    if (!fights) return CastleUIContainer::OpenForVolunteers(war.i32Castle);
    if (war.i32Castle == MainCastle) return Uicon_Siege::OpenWays();
    if (CastleViews::TypeOf(war.i32Castle) == enum_CastleType::StrongPoint && war.i32Castle != stWarAhead::Keep)
        return CastleOrders::Move(war.i32Castle);
    UIManager::instance->UIOpen(enum_UICon::UICon_QuickCastle);
}
