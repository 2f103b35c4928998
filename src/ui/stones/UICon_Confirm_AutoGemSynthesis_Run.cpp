// Joins gems automatically: each list of gems from the server starts a pass, until nothing is left to join.
#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "game/state/OwnState.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/Limits.h"
#include "protocol/enums/GrowthLimits.h"
#include "requests/NetworkMain.h"
#include "tables/items/TextData_Gem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/inventory/UICon_Confirm_Result.h"
#include "ui/stones/Control_Gem_Synthesis.h"
#include "ui/stones/UICon_Confirm_AutoGemSynthesis.h"
#include "ui/stones/UICon_Gem.h"

static constexpr int Group = Limits::JoinedPieces;

static int CostOf(int rank) { // coins for joining one group
    return Limits::PriceOfJoining(Limits::JewelPrices, rank);
}

// --- A pass

static std::map<int, List<int64_t>> FreeGemsByGrade() {
    Ref<Control_Gem_Synthesis> page; // gems that the player has put on its pages stay out
    if (UIManager::instance->IsUIConActive(enum_UICon::UICon_Gem))
        page = UIManager::instance->Find<UICon_Gem>(enum_UICon::UICon_Gem)->GetSynthesisCon();
    std::map<int, List<int64_t>> free;
    for (const auto& [unique, gem] : Game().dic_gemData) {
        const bool liesReady = page && page->GetKeyCount(unique) > 0;
        if (!gem->textData || gem->IsLocked() || gem->IsEquipped() || liesReady) continue;
        const int rank = gem->textData->iRank;
        if (UICon_Confirm_AutoGemSynthesis::GetActive(rank)) free[rank].Add(unique);
    }
    return free;
}
struct GemPass {
    List<int64_t> Gems; // in whole groups, the least first
    List<int> Ranks;    // a rank for each group
};
static GemPass NextPass(int most) {
    GemPass pass;
    for (const auto& [grade, gems] : FreeGemsByGrade())
        for (int first = 0; first + Group <= gems.Count() && pass.Gems.Count() < most; first += Group) {
            for (int i = 0; i < Group; ++i) pass.Gems.Add(gems[first + i]);
            pass.Ranks.Add(grade);
        }
    return pass;
}

// The sum of all passes since the player was last shown a result.
struct JoinedGems {
    RewardThings Made;
    std::map<int, int> Used; // by rank; a pass may use up what the one before has made
    int64_t Spent = 0;
};
// The run. It is kept by OwnState, so that it ends with the character's stay in the game.
struct GemJoining {
    bool AutoFlag = false;  // each list of gems begins a pass
    bool IsAwaited = false; // a pass was sent; lists that come now still contain the gems that it uses up
    List<int> SentRanks;    // a rank for each group of the last pass
    JoinedGems Joined;
};

static void SendPass(const GemPass& pass, int length) {
    List<int64_t> gems = pass.Gems;
    while (gems.Count() < length) gems.Add(0);
    OwnState<GemJoining>().IsAwaited = true;
    OwnState<GemJoining>().SentRanks = pass.Ranks;
    NetworkMain& network = *Game().networkMain; // joining goes on without any window
    Requests::Ask(
        network, [&] { network.RequestGemAutoCombine(gems); },
        [](RequestEnd how) {
            OwnState<GemJoining>().IsAwaited = false;
            if (how != RequestEnd::Answered) UICon_Confirm_AutoGemSynthesis::End();
        });
}
void UICon_Confirm_AutoGemSynthesis::BeginAfterDraw() {
    OwnState<GemJoining>().AutoFlag = true;
}
void UICon_Confirm_AutoGemSynthesis::End() {
    OwnState<GemJoining>().AutoFlag = false;
}
void UICon_Confirm_AutoGemSynthesis::TryAutoSynthesis() {
    // How many gems a request joins. Its list must always have this length.
    constexpr int Most = decltype(CP_GEM_COMBINE::i64UniqueList)::Count();
    const GemJoining& joining = OwnState<GemJoining>();
    if (!joining.AutoFlag || joining.IsAwaited) return;
    const GemPass pass = GetOptionActive() ? NextPass(Most) : GemPass();
    if (pass.Gems.Empty()) return End();
    int64_t price = 0;
    for (const int rank : pass.Ranks) price += CostOf(rank);
    Dialogs::Pay(price, enum_CostType::Coin, [pass] { SendPass(pass, Most); });
}

// --- What has come of it

void UICon_Confirm_AutoGemSynthesis::HandleResult(std::span<const int> gems) {
    GemJoining& joining = OwnState<GemJoining>();
    JoinedGems& joined = joining.Joined;
    for (int rank : std::exchange(joining.SentRanks, {})) {
        joined.Spent += CostOf(rank);
        joined.Used[rank] += Group;
    }
    for (int gem : gems)
        if (gem != 0) joined.Made.AddUp(gem, 1);
}
void UICon_Confirm_AutoGemSynthesis::FlushResult() {
    JoinedGems& joined = OwnState<GemJoining>().Joined;
    if (joined.Made._iIndexArr.Empty()) return;
    List<std::string> given;
    for (const auto& [rank, count] : joined.Used) given.Add(PiecesText(TextData_ItemInfo::GetRankText(rank), count));
    given.Add(MoneyText(UIManager::instance->GetName_Goods(enum_CostType::Coin),
                        PriceLook::CostText(joined.Spent, enum_CostType::Coin)));
    UICon_Confirm_Result::Show(joined.Made,
                               GameMain::GetAutoTranslate("UICon_Confirm_AutoGemSynthesis.FlushResult.152.81"), {},
                               GameMain::GetTranslationFile("UI.GEM.AUTO.GIVEN", "<GOODS>", ListText(given)));
    joined = {};
}
std::string UICon_Confirm_AutoGemSynthesis::PricesText() {
    List<std::string> prices;
    bool canPayAny = false;
    for (int rank = 1; rank <= MAX_RANK; ++rank) {
        if (!GetActive(rank)) continue;
        const bool canPay = Game().money >= CostOf(rank);
        canPayAny |= canPay;
        prices.Add(PriceLook::PriceText(TextData_ItemInfo::GetRankText(rank) + " " +
                                            PriceLook::CostText(CostOf(rank), enum_CostType::Coin),
                                        canPay));
    }
    if (prices.Empty()) return "";
    return GameMain::GetTranslationFile(canPayAny ? "UI.GEM.AUTO.PRICES" : "UI.GEM.AUTO.NO_COINS", "<PRICES>",
                                        ListText(prices));
}
