// The goblin jar at work: closing it, shaking it, and letting it make an item.
#include "ui/draws/UICon_Alchemy.h"

#include "engine/Log.h"
#include "engine/ui/ShowPart.h"
#include "engine/world/Skeleton.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/enums/BagActions.h"
#include "requests/NetworkMain.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Alchemy.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Figures.h"

namespace {
// Animations of the jar: while nothing shows in it, and while it shows what can come out.
constexpr const char *JarRests = "0_closed", *JarShowsResults = "5_open_mouse";

const TextData_Alchemy& Draws() {
    return TextDataHolder::GetTextData_Alchemy();
}
const _TextData_ItemInfo_New* RowOf(int index) {
    return TextDataHolder::GetTextData_ItemInfo().Find(index);
}
// A negative chance is unknown: its cell then shows no chance.
float ChanceAt(const List<float>& chances, int place) {
    // An empty list from SetExpectProbs therefore makes the chance of each cell unknown.
    return chances.Has(place) ? chances[place] : -1;
}
} // namespace

// --- The picture of the jar

void UICon_Alchemy::BuildJar() {
    // The jar is built once and kept for later openings.
    if (_JarSkeleton) return;
    const Ref<SceneObject> jar =
        MakeFrom(DataHolder::Instance().AssetBundle_Prefab_Spine, "UI_Goblin_jar", _JarSkeletonCon);
    if (!jar) return;
    const auto layer = [&](const char* name) {
        const Ref<SceneObject> part = jar->FindBelow(name);
        return part ? part->GetComponentInChildren<Skeleton>(true) : nullptr;
    };
    _JarBackSkeleton = layer("1_back");
    _JarSkeleton = layer("2_front");
    _JarSkeletonShader = layer("2_front_ShaderEFF");
    // The back and the shader layer may be absent, as their uses check for them. Without the front
    // layer StartJar refuses to run.
    if (!_JarSkeleton) return;
    _JarSkeleton->Told.Add([this](int, const std::string& event) { JarTells(event); });
    // This handler isn't tied to one animation; SendRun acts only while the work is Plays.
    _JarSkeleton->Completed.Add([this](int, const std::string&) { SendRun(); });
}
void UICon_Alchemy::PlayJar(const std::string& animation, bool loops) {
    // Both front layers must change together, or the effect would no longer match the picture
    // below it.
    for (const Ref<Skeleton>& layer : {_JarSkeleton, _JarSkeletonShader})
        if (layer) layer->SetAnimation(0, animation, loops);
}
void UICon_Alchemy::PlayFilling() {
    // The last taken place decides, not the number of materials: with the first and the fourth
    // place taken, 3_4 is played. Taking out one in the middle thus leaves the jar looking the
    // same.
    int last = Slots;
    while (last > 0 && !Array_MatterItem[static_cast<size_t>(last - 1)]) --last;
    PlayJar(last == 0 || bMatterConfirmed ? JarRests : fmt::format("3_{}", last));
}
void UICon_Alchemy::Send(int type, uint64_t lid) {
    List<uint64_t> uniques;
    // A free place is sent as 0, so the list has one entry for each place, in their order.
    for (const Item& item : Array_MatterItem) uniques.Add(item ? item->unique : 0);
    Requests::Ask(
        *this, [&] { Game().networkMain->SendAlchemyItem(type, lid, uniques); },
        [this, type](RequestEnd how) {
            // Only the run sets the lock, so only its end may lift it. That happens however the
            // request ended, or a failure would leave the window locked.
            if (type != JarAction::Run) return;
            SetWork(Work::None);
            if (how != RequestEnd::Answered) PlayJar(JarShowsResults); // the jar still holds all materials
        });
}

// --- What the server keeps in the jar

void UICon_Alchemy::LoadMatterItemList() {
    Array_MatterItem.fill(nullptr);
    size_t slot = 0;
    // The server's materials fill the places from the front, without gaps; what goes beyond the
    // last place is passed over.
    for (const auto& [place, item] : Game().Dic_AlchemyInven)
        if (slot < Array_MatterItem.size()) Array_MatterItem[slot++] = item;
    // Must be worked out before the materials from the time before the shop are added. Those may
    // fill the jar as well, but it is still open then; only one that the server has filled counts
    // as closed.
    const bool isKept = slot == Array_MatterItem.size();
    // After a visit to the shop, the open jar holds the same materials again, except those that are gone.
    for (uint64_t unique : leftForShop)
        if (const Item* item = materials.Find([&](const Item& one) { return one->unique == unique; });
            item && slot < Array_MatterItem.size())
            Array_MatterItem[slot++] = *item;
    // Used once only, or a later opening would put the same items in again.
    leftForShop.Clear();
    ListMaterials();
    _InfinitScroll->ChangeDataCnt(List_ViewItem.Count());
    ShowMaterials();
    ShowButtons();
    if (isKept) SetRegistered();
}
void UICon_Alchemy::SetRegistered() {
    bMatterConfirmed = true;
    ShowButtons();
}
void UICon_Alchemy::LoadExpectationItem(std::span<const int> _iIndex) {
    const List<int> indexes(_iIndex.begin(), _iIndex.end());
    const List<float> chances = SetExpectProbs(indexes);
    // Goes through all cells and not just the indexes, so that cells without a result are cleared
    // with index 0.
    for (int i = 0; i < ListItem_AlchemyExpectation.Count(); ++i)
        ListItem_AlchemyExpectation[i]->SetExpectationItem(indexes.Has(i) ? indexes[i] : 0, IsBoundType(),
                                                           ChanceAt(chances, i));
    // A single 0 among the indexes is enough to count as no results, and the start then stays
    // dead.
    hasResults = !indexes.Empty() && !indexes.Contains(0);
    if (hasResults)
        PlayJar(JarShowsResults);
    else
        PlayFilling();
    ShowButtons();
}

// --- Possible results. All results of one grade share the chance of that grade.

List<float> UICon_Alchemy::SetExpectProbs(const List<int>& itemIndexs) const {
    if (itemIndexs.Empty() || itemIndexs.Contains(0)) return {};
    // A list of zeros and not an empty one, which would be shown as unknown chances.
    if (_curScore < 1) return List<float>::Sized(static_cast<size_t>(itemIndexs.Count())); // no chance for any
    std::map<int, int> ofRank;
    for (int index : itemIndexs) {
        const auto* row = RowOf(index);
        if (!row) {
            Log::Error("올바르지 않은 아이템 index: {}", index);
            return {};
        }
        ++ofRank[row->iItem_ItemRank];
    }
    const _TextData_Alchemy* draw = Draws().m_dicTextData_AlchemyDraw.Get(_iGachaIndex);
    if (!draw) {
        Log::Error("올바르지 않은 _iGachaIndex: {}", _iGachaIndex);
        return {};
    }
    // The results must have the same number of pieces of each grade as the row of the draw.
    // Otherwise the points and the results don't belong together, and no chances are shown rather
    // than wrong ones. A grade that is missing from the results reads as 0 here.
    for (const auto& [rank, count] : draw->dic_OutltemRank) {
        if (ofRank[rank] == count) continue;
        Log::Error("itemIndexs로 받은 아이템 랭크들과 CurScore로 받은 아이템 랭크들이 다릅니다");
        return {};
    }
    List<float> chances;
    for (int index : itemIndexs) {
        // The row exists, since the first loop has left the method at an index without one.
        const int rank = RowOf(index)->iItem_ItemRank;
        // The grade's chance is split evenly among its results: with 3000 of 10000 for a grade and
        // two results of it, each gets 3000 / 10000 / 2 = 0.15. The casts keep the division from
        // dropping the fraction.
        chances.Add(static_cast<float>(draw->dic_ProbRank.Get(rank)) / static_cast<float>(draw->iProbMax) /
                    static_cast<float>(ofRank[rank]));
    }
    return chances;
}
// The server has accepted the materials, so the jar counts as closed only now.
void UICon_Alchemy::SetExpectationItem(std::span<const int> _iIndex) {
    hasResults = false; // until all are shown
    // Comes after hasResults is cleared, because it refreshes the buttons and the start must be
    // dead while the results appear.
    SetRegistered();
    ShowPart(ExpectationLockContainer, true);
    PlayJar(JarShowsResults);
    // After a shake, the old results would otherwise stand beside the first new ones.
    for (const auto& row : ListItem_AlchemyExpectation) row->SetExpectationItem(0, false, 0);
    for (const Ref<SceneObject>& effect : Eff_Change) ShowPart(effect, false);
    const List<int> indexes(_iIndex.begin(), _iIndex.end());
    // A routine left from an earlier shake would write its results among the new ones, and lift
    // the lock too early.
    Stop(expectationCo);
    Start(expectationCo, ExpectationCo(indexes, SetExpectProbs(indexes)));
}
// Takes both lists by value: the routine goes on after SetExpectationItem has returned, when
// references would point to lists that are gone.
Routine UICon_Alchemy::ExpectationCo(List<int> indexes, List<float> chances) {
    for (int i = 0; i < indexes.Count(); ++i) {
        // A 0, or an index without a cell, is passed over without sound or pause.
        if (indexes[i] == 0 || !ListItem_AlchemyExpectation.Has(i)) continue;
        ListItem_AlchemyExpectation[i]->SetExpectationItem(indexes[i], IsBoundType(), ChanceAt(chances, i));
        if (Eff_Change.Has(i)) ShowPart(Eff_Change[i], true);
        Play_Sound("Sound_Twelve_Equip");
        // Ten results thus take about a second to appear.
        co_await Seconds(0.1f);
    }
    // The lock goes and the start comes alive only after the last result.
    ShowPart(ExpectationLockContainer, false);
    hasResults = true;
    ShowButtons();
}
void UICon_Alchemy::ClickProbability() {
    UIManager::instance->ConfirmWin_AlchemyProb(_iGachaIndex, IsBoundType());
}

// --- Closing and shaking

static uint64_t OwnedLid() { // 0 when the player has none that he can use up
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        const auto* row = RowOf(item->index);
        if (row && row->iItem_DetailType == ToInt(ItemDetailType::AlchemyDraw) && item->MayBeSpent()) return unique;
    }
    return 0;
}
void UICon_Alchemy::ClickReLoad() {
    if (bMatterConfirmed)
        AskToShake();
    else
        AskToClose();
}
void UICon_Alchemy::AskToShake() {
    const auto answer = [this] {
        // Checked when the player agrees and not when he is asked, since the places may have
        // changed in between.
        if (GetMatterItemCheck()) Send(JarAction::Shake);
    };
    UIManager::instance->ConfirmWin_Cost({.Label = Words("UI.CONFIRM.COST.COIN"),
                                          .Cost = GetPointCost(),
                                          .Currency = enum_CostType::Coin,
                                          .Explanation = Words("UI.ALCHEMY.SHAKE")},
                                         {this, OnYes(answer)}, UsualWords); // the dialog's standard question
}
void UICon_Alchemy::AskToClose() {
    // The lid is picked before the question and sent along with the yes. Without one the player
    // gets a short notice, and no dialog opens.
    const uint64_t lid = OwnedLid();
    if (lid == 0) return ToastWords("UI.ALCHEMY.OPEN.ERROR.COFIRM");
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, {this, OnYes([this, lid] { Send(JarAction::Close, lid); })},
        Words(IsBoundType() ? "UI.ALCHEMY.SAVE.MATTER.ITEM_BOUND" : "UI.ALCHEMY.SAVE.MATTER.ITEM"));
}
// Bound and unbound jars have rows of their own, so the same points can lead to different draws.
// Both ends belong to a range: with rows for 0 to 99 and 100 to 199, 100 points find the second.
const _TextData_Alchemy* UICon_Alchemy::DrawFor(int points) const {
    for (const _TextData_Alchemy* draw : Draws().RowsOf(IsBoundType()))
        if (draw->iPointMin <= points && points <= draw->iPointMax) return draw;
    return nullptr;
}
// For this price, bound materials count with all their points.
int UICon_Alchemy::GetPointCost() const {
    // With a bound material this sum may be higher than _curScore, so the price can come from
    // another row than the chances. If no row fits, the price is 0.
    int sum = 0;
    for (const Item& item : Array_MatterItem)
        if (const auto* row = item ? RowOf(item->index) : nullptr) sum += row->dicItem_Point.Get(item->reinforcement);
    const _TextData_Alchemy* draw = DrawFor(sum);
    return draw ? draw->iResetCost : 0;
}

// --- Starting the jar

void UICon_Alchemy::ClickAlchemyStart() {
    if (bSkip()) return StartJar();
    AskWithBox(SkipStart, "UI.ALCHEMY.CONFIRM.SKIP",
               Words(IsBoundType() ? "UI.ALCHEMY.CONFIRM.START_BOUND" : "UI.ALCHEMY.CONFIRM.START"),
               [this] { StartJar(); });
}
void UICon_Alchemy::SetWork(Work now) {
    // All changes of `work` go through here, so the lock can't get out of step with it.
    work = now;
    ShowPart(_Image_Lock, now != Work::None);
}
void UICon_Alchemy::StartJar() {
    UIManager& windows = *UIManager::instance;
    if (windows.CheckUIActive(enum_UICon::UICon_Item_Detail)) windows.UIClose(enum_UICon::UICon_Item_Detail);
    // Without the front layer no event and no end of the animation would arrive, and the lock
    // would stay on for good.
    if (!GetMatterItemCheck() || !_JarSkeleton) return;
    // Must be set before the animation starts, because SendRun ignores the event in any other
    // state.
    SetWork(Work::Plays);
    Play_Sound("Sound_UI_Alchemy_Start");
    PlayJar("4_play_F", false);
    if (_JarBackSkeleton) _JarBackSkeleton->SetAnimation(0, "6_play_B", false);
}
void UICon_Alchemy::JarTells(const std::string& event) {
    if (event == "AlchemyStart") SendRun();
}
// The request is sent once: at the event in the jar's animation, or at the latest when the animation ends.
void UICon_Alchemy::SendRun() {
    // Whichever signal comes first moves the work on to Awaited, and the second one ends here.
    if (work != Work::Plays) return;
    // Set before sending: if the request ended at once, its callback would lift the lock, and
    // setting it afterwards would leave it on.
    SetWork(Work::Awaited);
    Send(JarAction::Run);
}
