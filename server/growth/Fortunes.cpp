// Fortunes: three pages of tabs with four steps each. For a stone, players draw three options for a step, by the
// chances of the client's table FortuneInfo.
#include "server/growth/Fortunes.h"
#include "protocol/Growth.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/GrowthActions.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/quests/Missions.h"
#include "tables/growth/FortuneTables.h"

namespace Server {

namespace {
// Page 0 starts open and the later pages start locked. No code locks a page again once it is open,
// so page 0 is never for sale, and BuyPageOf relies on that for its index.
WireArray<stFortunePage, 3> FirstPages() {
    WireArray<stFortunePage, 3> pages;
    for (int64_t i = 1; i < pages.Count(); i++) pages[i]._bLock = true;
    return pages;
}
struct Fortunes {
    WireArray<stFortunePage, 3> Pages = FirstPages();
    // The values index Pages without a further check in CountFortune, so only a page that exists
    // and is open may be stored here. Its length is also the number of tabs that StepAt and the
    // loops over tabs go by.
    WireArray<int, 8> Active; // the page in use, by tab
};
using namespace FortuneAction;
constexpr int Options = stFortuneStep::Options, Steps = stFortuneTab::Steps;

// Null when a number of the request is out of range.
stFortuneStep* StepAt(Fortunes& own, int page, int tab, int step) {
    // All three numbers come from the client and are tested before any of them is used as an
    // index. With three pages, page 2 passes and page 3 or -1 gives null.
    const bool isThere =
        page >= 0 && page < own.Pages.Count() && tab >= 0 && tab < own.Active.Count() && step >= 0 && step < Steps;
    return isThere ? &own.Pages[page].stTab[tab].stStep[step] : nullptr;
}

int PayFor(Session& session, int currency, int price) { // currency: as in CostDataInfo
    // Whatever isn't diamonds is paid in coins. The two currencies have errors of their own, so
    // that the client can tell the player what he lacks.
    if (currency == CostDataInfo::Diamonds)
        return Pay(*session.Playing, Currency::Diamonds, price) ? SUCCESS : ENUM_ALL_ERROR_FORTUNE_DIA_COST;
    return Pay(*session.Playing, Currency::Coins, price) ? SUCCESS : ENUM_ALL_ERROR_PLAYER_MONEY_LACK;
}

// Pages after the first must be bought. Their prices are in the first row of the table: the currencies in its column
// "index", the amounts in "tab".
int BuyPageOf(GameServer& server, Session& session, stFortunePage& page, int number) {
    // This test also protects the index below: page 0 is never locked, so from here on `number` is
    // at least 1. Page 1 takes entry 0 of both columns, page 2 takes entry 1.
    if (!page._bLock) return ENUM_ALL_ERROR_FORTUNE_PAGE_ALREADY_UNLOCK;
    const Table::Row& prices = server.world.ClientTable("FortuneCostInfo").Rows()[0];
    const int price = prices.Ints("tab")[number - 1];
    const int result = PayFor(session, prices.Ints("index")[number - 1], price);
    // The page opens only if the payment succeeded. After a failure it stays locked and can be
    // tried again.
    page._bLock = result != SUCCESS;
    return result;
}

// Null if the table has no row for this tab and step, which both callers test. One row holds the
// level and stones for drawing and also the cost of a reset.
const Table::Row* PriceOf(GameServer& server, int tab, int step) {
    return server.world.ClientTable("FortuneCostInfo").Find({{"tab", tab}, {"step", step}});
}

// Rows of other tabs get the weight 0, so only rows of this tab can be drawn, by their
// probability. The stat and its value are copied into the step, and CountFortune later reads them
// there and not from the table.
void DrawOption(GameServer& server, int tab, stFortuneStep& step, int place) {
    const Table::Row& drawn =
        server.chance.Draw(server.world.ClientTable("FortuneInfo").Rows(),
                           [tab](const Table::Row& row) { return row.Int("tab") == tab ? row.Int("probability") : 0; });
    step._i32DataIndex[place] = drawn.Int("index");
    step._i32TypeIndex[place] = drawn.Int("type");
    step._i32OptionIndex[place] = drawn.Int("stat");
    step._i32OptionValue[place] = drawn.Int("value");
}

int LocksOf(const stFortuneStep& step) {
    return static_cast<int>(std::count(step._i32OptionLock.begin(), step._i32OptionLock.end(), true));
}
// Every test comes before Spend, so a refused draw costs no stones. A fixed step can't be drawn
// again until it has been reset.
int DrawStep(GameServer& server, Session& session, int tab, int number, stFortuneStep& step) {
    const Table::Row* price = PriceOf(server, tab, number);
    const int locked = LocksOf(step);
    if (!price || step._bIsActive) return ENUM_ALL_ERROR_FORTUNE_STEP_ACTIVE;
    if (locked >= Options) return ENUM_ALL_ERROR_FORTUNE_OPTION_LOCK_COUNT;
    if (session.Playing->Self->Level < price->Int("level")) return ENUM_ALL_ERROR_FORTUNE_STEP_LEVEL;
    // The price depends on how many options are kept: the columns for the numbers of locks follow
    // each other from "count0". With one lock the next column counts, with two locks the one after
    // it. The test of `locked` above keeps this within those columns.
    const int stones = price->Int(price->Place("count0") + locked);
    if (!Spend(*session.Playing, KnownItem::FortuneStone, stones)) return ENUM_ALL_ERROR_FORTUNE_ITEM_COST_COUNT;
    // Locked options keep what they had; the others are overwritten, whether the new result is
    // better or not.
    for (int i = 0; i < Options; i++)
        if (!step._i32OptionLock[i]) DrawOption(server, tab, step, i);
    return SUCCESS;
}

// Changes `own` in place and returns only the result. AnswerFortune then sends the state as it is
// afterwards.
int Serve(GameServer& server, Session& session, const CP_FORTUNE& request, Fortunes& own) {
    const int tab = request.i32TabIndex, page = request.i32PageIndex, number = request.i32StepIndex;
    // A look changes nothing, so it is answered before the numbers of the request are tested and
    // succeeds with any of them.
    if (request.i32RequestType == Look) return SUCCESS;
    stFortuneStep* const there = StepAt(own, page, tab, number);
    if (!there) return ENUM_ALL_ERROR_FORTUNE_INDEX;
    stFortuneStep& step = *there;
    // On a locked page buying it is the only thing allowed. This also keeps ChangePage from
    // putting a locked page into Active.
    if (own.Pages[page]._bLock && request.i32RequestType != BuyPage) return ENUM_ALL_ERROR_FORTUNE_PAGE_LOCK;
    switch (request.i32RequestType) {
    case Draw: return DrawStep(server, session, tab, number, step);
    case Fix: {
        const auto& types = step._i32TypeIndex;
        // A step can be fixed only when its three options share one type, and that type isn't 0.
        // Types 4, 4, 4 pass; 4, 4, 5 and 0, 0, 0 are refused.
        if (types[0] == 0 || types[0] != types[1] || types[0] != types[2]) return ENUM_ALL_ERROR_FORTUNE_DATA;
        step._bIsActive = true;
        return SUCCESS;
    }
    case BuyPage: return BuyPageOf(server, session, own.Pages[page], page);
    case ChangePage: own.Active[tab] = page; return SUCCESS;
    case Reset: {
        const Table::Row* price = PriceOf(server, tab, number);
        if (!step._bIsActive || !price) return ENUM_ALL_ERROR_FORTUNE_STEP_NON_ACTIVE;
        const int result = PayFor(session, price->Int("resetCost"), price->Int("resetPrice"));
        // Clears the whole step, its locks as well as its options and the mark that it is fixed,
        // so it can be drawn anew. This happens only after the payment.
        if (result == SUCCESS) step = {};
        return result;
    }
    default: return ENUM_ALL_ERROR_FAILED;
    }
}

// Only steps that the player has fixed give stats. Several fixed steps of one type on a tab give more.
void CountFortune(GameServer& server, Session& session) {
    // The gain is added up from nothing on each call, so a step that was reset or a page no longer
    // in use simply drops out of it.
    const Fortunes& own = session.Playing->Self->Of<Fortunes>();
    Hero::Gain gain;
    for (int tab = 0; tab < own.Active.Count(); tab++) {
        std::map<int, int> fixed; // the number of fixed steps, by type
        for (const stFortuneStep& step : own.Pages[own.Active[tab]].stTab[tab].stStep) {
            if (!step._bIsActive) continue;
            // The first option's type stands for the whole step, since Fix accepts only steps
            // whose options are all of one type.
            fixed[step._i32TypeIndex[0]]++;
            for (int i = 0; i < Options; i++) gain.Add(step._i32OptionIndex[i], step._i32OptionValue[i]);
        }
        // Each row that is reached counts, not just the highest. If a type has rows for 2 and for
        // 4 steps, four fixed steps give the stats of both.
        for (const Table::Row& row : server.world.ClientTable("FortuneDestinyInfo").Rows())
            if (row.Int("tab") == tab && fixed.contains(row.Int("type")) && fixed[row.Int("type")] >= row.Int("steps"))
                gain.Add(row, "stat1", 2);
    }
    SetGain(*session.Playing, server.world, GainOf::Fortunes, gain);
}

void AnswerFortune(GameServer& server, Session& session, const CP_FORTUNE& request) {
    Fortunes& own = session.Playing->Self->Of<Fortunes>();
    SP_FORTUNE answer;
    answer.i32RequestType = request.i32RequestType;
    // Must come before the pages are copied into the answer, or the client would see the state
    // before its request. The full state is sent after a refusal too.
    answer.i32Result = Serve(server, session, request, own);
    answer.stFortuneList = own.Pages;
    answer.i32fortureActive = own.Active;
    session.Send(answer);
    if (answer.i32Result != SUCCESS || request.i32RequestType == Look) return;
    // A draw can't change the stats, because it is refused for fixed steps and only those count.
    // It goes towards a mission instead; the other successful requests may change stats and lead
    // to a new count.
    if (request.i32RequestType == Draw)
        CountMission(*session.Playing, server.world, GuideGoal::FortuneDrawn);
    else
        CountFortune(server, session);
}

void LockOption(GameServer&, Session& session, const CP_FORTUNE_LOCK& request) {
    Fortunes& own = session.Playing->Self->Of<Fortunes>();
    SP_FORTUNE_LOCK answer;
    answer.i32PageIndex = request.i32PageIndex;
    answer.i32TabIndex = request.i32TabIndex;
    answer.i32StepIndex = request.i32StepIndex;
    answer.i32OptionIndex = request.i32OptionIndex;
    const int option = request.i32OptionIndex;
    stFortuneStep* step = StepAt(own, request.i32PageIndex, request.i32TabIndex, request.i32StepIndex);
    if (!step || option < 0 || option >= Options) return session.Send(answer, ENUM_ALL_ERROR_FORTUNE_LOCK_INDEX);
    const bool isLocked = step->_i32OptionLock[option];
    // Applies only to closing a lock. With two of three options locked, the third is refused, but
    // either of the two can still be opened.
    if (!isLocked && LocksOf(*step) == Options - 1) // at least one option must stay open
        return session.Send(answer, ENUM_ALL_ERROR_FORTUNE_OPTION_LOCK_COUNT);
    step->_i32OptionLock[option] = !isLocked;
    session.Send(answer);
}

// The page that each tab uses with each preset of equipment.
struct FortunesOfSets {
    // Until the player has chosen pages, these say nothing, and a change of the preset leaves his tabs as they are.
    bool AreChosen = false;
    decltype(SP_FORTUNE_PRESET_INFO::_i32FortunePreset) Pages;
};

void TellPages(GameServer&, Session& session, const CP_FORTUNE_PRESET_INFO&) {
    SP_FORTUNE_PRESET_INFO answer;
    answer._i32FortunePreset = session.Playing->Self->Of<FortunesOfSets>().Pages;
    session.Send(answer);
}

void ChoosePages(GameServer& server, Session& session, const CP_FORTUNE_PRESET& request) {
    Hero& hero = *session.Playing->Self;
    const Fortunes& own = hero.Of<Fortunes>();
    SP_FORTUNE_PRESET answer;
    answer._i32FortunePreset = request._i32FortunePreset;
    // Works on the copy in the answer, so a refusal leaves the stored choice untouched. One page
    // that is locked or out of range refuses the whole list.
    for (int& page : answer._i32FortunePreset) {
        page = std::max(page, 0); // -1 means no choice; the client then shows the first page
        // The upper bound matters beyond this request: ChangeFortunesWithSet later copies these
        // numbers into Active without testing them.
        if (page >= own.Pages.Count() || own.Pages[page]._bLock) answer._i32Result = ENUM_ALL_ERROR_FORTUNE_PAGE_LOCK;
    }
    if (answer._i32Result == SUCCESS) hero.Of<FortunesOfSets>() = {true, answer._i32FortunePreset};
    session.Send(answer);
    // Applies the choice at once to the preset that is in use now, not only at the next change of
    // equipment.
    if (answer._i32Result == SUCCESS) ChangeFortunesWithSet(server, session);
}

const Greeting greetingOfFortunes(CountFortune);
const Answers<AnswerFortune, LockOption, TellPages, ChoosePages> requestsOfFortunes(Stage::Playing);
} // namespace

void ChangeFortunesWithSet(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const FortunesOfSets& chosen = hero.Of<FortunesOfSets>();
    if (!chosen.AreChosen) return;
    Fortunes& own = hero.Of<Fortunes>();
    // The list holds all presets of tab 0, then all of tab 1, and so on. For tab 2 the entries
    // begin at 2 * Hero::Sets, and the preset in use is the offset from there.
    for (int tab = 0; tab < own.Active.Count(); tab++) own.Active[tab] = chosen.Pages[tab * Hero::Sets + hero.Set];
    SP_FORTUNE news;
    // The client gets this as if it had asked for a change of page itself. CountFortune follows,
    // since the new pages may have other fixed steps.
    news.i32RequestType = ChangePage;
    news.stFortuneList = own.Pages;
    news.i32fortureActive = own.Active;
    session.Send(news);
    CountFortune(server, session);
}

} // namespace Server
