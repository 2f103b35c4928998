// The awakenings of a character. For orbs, players open nodes one after another, which give stats. Each complete
// cluster of nodes lets the character take the form of that awakening for five more minutes a day. The first cluster is
// a gift.
#include "protocol/Growth.h"
#include "protocol/PackedDetails.h"
#include "protocol/World.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Items.h"
#include "server/Mornings.h"
#include "server/Table.h"
#include "server/field/Looks.h"

namespace Server {

int BodyNow(const World& world, Hero& hero) {
    const Looks& looks = hero.Of<Looks>();
    const PC_Info_New look = hero.Look();
    if (PersonDetail::HidesAwakening.In(look.dwDetail4) == 0)
        if (const Table::Row* awakened = world.ClientTable("AwakeTrans").Find({{"look", looks.Awakening}}))
            return awakened->Int(hero.Gender == 0 ? "body of men" : "body of women");
    if (looks.Form != 0 && PersonDetail::HidesTransform.In(look.dwDetail) == 0)
        if (const Table::Row* form = world.ClientTable("TransformInfo").Find({{"index", looks.Form}}))
            return form->Int("body");
    return static_cast<int>(look.dwDetail2);
}

namespace {
constexpr uint32_t PerCluster = 300; // seconds a day for each complete cluster

struct Awakenings {
    std::set<int> Open{1, 2, 3, 4, 5}; // the nodes that are open; the first cluster is
    int Now = 0;                       // the awakening whose form the character has; 0 for none
    uint32_t ReadyAt = 0;
};
struct AwakenedToday {
    static constexpr Lasts Kept = Lasts::Today; // the seconds used up today, by awakening
    std::array<uint32_t, Limits::Awakenings + 1> Seconds{};
};
Awakenings& Of(Session& session) {
    return session.Playing->Self->Of<Awakenings>();
}
uint32_t& SecondsUsed(Session& session, int awakening) {
    return session.Playing->Self->Of<AwakenedToday>().Seconds.at(static_cast<size_t>(awakening));
}

struct Node {
    int Index, Page, Awakening, Cluster;
    List<std::pair<int, int>> Ways; // what opening the node costs: one of these items, each with its count
    List<int> Chances;              // the chance of success with each item, in 100,000ths
};
struct AllNodes {
    explicit AllNodes(const World& world) {
        for (const Table::Row& row : world.ClientTable("Awakening").Rows())
            Nodes.push_back({row.Int("node"), row.Int("page"), row.Int("awakening"), row.Int("cluster"),
                             row.Pairs("items", "counts"), row.Ints("chances")});
    }
    std::vector<Node> Nodes;
};
const std::vector<Node>& NodesOf(const GameServer& server) {
    return server.world.Of<AllNodes>().Nodes;
}

// How long the character may have the form of that awakening: each day, and today from now on.
uint32_t SecondsADay(const GameServer& server, const Awakenings& own, int awakening) {
    std::set<std::pair<int, int>> clusters, unfinished; // pairs of page and cluster
    for (const Node& node : NodesOf(server)) {
        if (node.Awakening != awakening) continue;
        clusters.emplace(node.Page, node.Cluster);
        if (!own.Open.contains(node.Index)) unfinished.emplace(node.Page, node.Cluster);
    }
    return PerCluster * static_cast<uint32_t>(clusters.size() - unfinished.size());
}
uint32_t SecondsLeft(const GameServer& server, Session& session, int awakening) {
    const uint32_t all = SecondsADay(server, Of(session), awakening);
    return all - std::min(all, SecondsUsed(session, awakening));
}

// The client counts down from here by itself.
void TellTime(GameServer& server, Session& session, int awakening) {
    SP_AwakeTimeUpdate time;
    time._i32Job = awakening;
    time._i32RemainTime = SecondsLeft(server, session, awakening);
    time._i32Origin_Total_UseableTime = SecondsADay(server, Of(session), awakening);
    session.Send(time);
}

void TellNodes(GameServer& server, Session& session, const CP_AllAwakeningData&) {
    std::map<int, uint64_t> pages;
    std::map<int, int> counts;
    for (const Node& node : NodesOf(server)) {
        const int place = counts[node.Page]++;
        pages[node.Page] |= uint64_t{Of(session).Open.contains(node.Index)} << place;
    }
    SP_AllAwakeningData all;
    int entry = 0;
    for (const auto& [page, open] : pages) {
        all._awakeningDatas[entry]._i32Group = page;
        all._awakeningDatas[entry]._ui64BegyengIndex = open;
        ++entry;
    }
    session.Send(all);
}

// Adds up the stats of the open nodes. The last node of a page also gives more life while its awakening lasts: value1
// in its row, whose explanation tells players how much that is.
void CountNodes(GameServer& server, Session& session) {
    constexpr int Explained = 2;
    const Awakenings& own = Of(session);
    Hero::Gain gain;
    for (const Table::Row& row : server.world.ClientTable("Awakening").Rows()) {
        if (!own.Open.contains(row.Int("node"))) continue;
        const bool isExplained = row.Int("kind") == Explained;
        gain.Add(row, isExplained ? "stat2" : "stat1", isExplained ? 2 : 3);
        if (isExplained && row.Int("awakening") == own.Now)
            gain.Add(static_cast<int>(Item_Option::ITO_ADD_HP), row.Int("value1"));
    }
    SetGain(*session.Playing, server.world, GainOf::Awakenings, gain);
}

void ShowForm(GameServer& server, Session& session) {
    const Player& player = *session.Playing;
    player.Self->Of<Looks>().Awakening = Of(session).Now;
    const SP_AWAKE_APPEAR shown = DetailsOf(player, server.world);
    session.Send(shown);
    server.FieldOf(session).TellAbout(player.Id, shown);
    ShowBodyNow(server, session);
}

void TellAll(GameServer& server, Session& session) {
    CountNodes(server, session);
    TellNodes(server, session, {});
    for (int awakening = 1; awakening <= Limits::Awakenings; awakening++) TellTime(server, session, awakening);
    if (Of(session).Now != 0) ShowForm(server, session);
}

// The place in node.Ways of the item that the player pays with. Item 0 means the first way; -1: the node doesn't take
// that item.
int WayOf(const Node& node, int item) {
    for (int i = 0; i < node.Ways.Count(); i++)
        if (item == 0 || node.Ways[i].first == item) return i;
    return -1;
}

// The first closed node of the awakening to which the page belongs; null when all its nodes are open.
const Node* NextNode(const std::vector<Node>& nodes, const Awakenings& own, int page) {
    const auto onPage = std::ranges::find(nodes, page, &Node::Page);
    if (onPage == nodes.end()) return nullptr;
    for (const Node& node : nodes)
        if (node.Awakening == onPage->Awakening && !own.Open.contains(node.Index)) return &node;
    return nullptr;
}
void Try(GameServer& server, Session& session, const CP_TryAwake& request) {
    Awakenings& own = Of(session);
    const Node* next = NextNode(NodesOf(server), own, request._i32TryPage);
    SP_TryAwake answer;
    if (!next || next->Page > request._i32TryPage) return session.Send(answer, ENUM_ALL_ERROR_AWAKE_OVER_BEGYEONG);
    if (next->Page < request._i32TryPage) return session.Send(answer, ENUM_ALL_ERROR_AWAKE_BEGYEONG_INDEX);
    const int way = WayOf(*next, request._i32SelectedItemIndex);
    if (way < 0 || !Spend(*session.Playing, next->Ways[way].first, next->Ways[way].second))
        return session.Send(answer, ENUM_ALL_ERROR_AWAKE_MATERIAL_COUNT);
    answer._i32Awakening_NodeIndex = next->Index;
    constexpr int Certain = 100'000; // the table gives chances in parts of that
    if (!session.Playing->Succeeds(next->Chances[way], Certain))
        return session.Send(answer, ENUM_ALL_ERROR_AWAKE_RATE_FAIL);
    own.Open.insert(next->Index);
    session.Send(answer);
    TellTime(server, session, next->Awakening);
    CountNodes(server, session);
}

// The message that an awakened form begins or ends, with the time that is left for it today.
SP_Awake_Trans NewsOf(GameServer& server, Session& session, int awakening) {
    SP_Awake_Trans news;
    news._i32Awake = awakening;
    news._RemainTime = SecondsLeft(server, session, awakening);
    news._i32Origin_Total_UseableTime = SecondsADay(server, Of(session), awakening);
    return news;
}
constexpr int NoForm = 0;
// Gives the character the form of that awakening in place of the present one, or its own with NoForm. The only place
// that changes Awakenings::Now.
void SetForm(GameServer& server, Session& session, int awakening) {
    Awakenings& own = Of(session);
    if (const int before = std::exchange(own.Now, awakening); before != NoForm)
        session.Send(NewsOf(server, session, before));
    if (awakening != NoForm) {
        own.ReadyAt = server.Clock() + static_cast<uint32_t>(server.world.Define("Awake_Common_CoolTime"));
        SP_Awake_Trans news = NewsOf(server, session, awakening);
        news._i32type = news.Began;
        session.Send(news);
    }
    ShowForm(server, session);
    CountNodes(server, session);
}

int WhyNotAwaken(GameServer& server, Session& session, int awakening) { // SUCCESS when nothing speaks against it
    const Awakenings& own = Of(session);
    if (awakening < 1 || awakening > Limits::Awakenings) return ENUM_ALL_ERROR_AWAKE_JOB;
    const bool isReady =
        awakening != own.Now && server.Clock() >= own.ReadyAt && SecondsLeft(server, session, awakening) > 0;
    return isReady ? SUCCESS : ENUM_ALL_ERROR_AWAKE_SAME_AWAKEING;
}
void Awaken(GameServer& server, Session& session, const CP_Awake_Trans& request) {
    const int awakening = request._i32Job;
    const bool ends = awakening == NoForm && Of(session).Now != NoForm;
    const int reason = ends ? int{SUCCESS} : WhyNotAwaken(server, session, awakening);
    if (SP_Awake_Trans answer; reason != SUCCESS) return session.Send(answer, reason);
    SetForm(server, session, awakening);
}

// The time of a form only runs while its player is signed in.
void Fade(GameServer& server, Session& session) {
    Awakenings& own = Of(session);
    // Clients reset the pause between two forms when the character dies.
    if (!session.Playing->IsAlive()) own.ReadyAt = 0;
    if (own.Now == NoForm) return;
    ++SecondsUsed(session, own.Now);
    if (SecondsLeft(server, session, own.Now) == 0) SetForm(server, session, NoForm);
}

const Answers<TellNodes, Try, Awaken> answersOfAwakening(Stage::Playing);
const EachSecond fading(Fade);
const DailyGreeting greetingOfAwakening(TellAll);
} // namespace

} // namespace Server
