/*
 * Hands the server's answers about tablets on to whatever has to show them. The pages are found
 * with PartOf and the window with Tablets::Window, and a null result drops the answer silently.
 * Answers that need an open window ask Opened or IsTabletTabOpen first. Joined mounts go to the
 * older window as well, independently of the tablet window.
 */
#include "ui/growth/tablets/TabletAnswers.h"

#include "ui/framework/OpenWindows.h"
#include "ui/growth/tablets/MapaeAppearanceCon.h"
#include "ui/growth/tablets/MapaeCollectionCon.h"
#include "ui/growth/tablets/MapaeGrowUpCon.h"
#include "ui/growth/tablets/MapaeInfoCon.h"
#include "ui/growth/tablets/UICon_Mapae.h"
#include "ui/older/talismans/MountJoining.h"

// Answers also reach the pages of a closed window, which tell the player of a result or a refusal by themselves. Only
// what would begin a show on its page, or fill a page anew, asks whether that is open.
static constexpr enum_UICon TabletKind = enum_UICon::UICon_Mapae;

static bool IsTabletTabOpen(Enum_MapaeMainTab tab) {
    const auto window = Opened<UICon_Mapae>(TabletKind);
    return window && window->currentMainTab == tab;
}

void TabletAnswers::ShowPlaces() {
    if (const auto window = Tablets::Window()) window->UpdateUI();
    if (const auto page = PartOf<MapaeInfoCon>(TabletKind)) page->UpdateUI();
}
void TabletAnswers::ShowList() {
    if (const auto mounts = HorseCombineCon::Opened()) mounts->MountsListed();
}
void TabletAnswers::ShowLock(bool isLocked) {
    if (const auto page = PartOf<MapaeInfoCon>(TabletKind)) page->ChangeLock(isLocked);
}
void TabletAnswers::ShowLook(int tablet) {
    if (const auto page = PartOf<MapaeAppearanceCon>(TabletKind)) page->SetSkinIndex(tablet);
}
void TabletAnswers::ShowScrapped(int pieces, int tablet) {
    if (const auto window = Tablets::Window()) window->ScrapResult(pieces, tablet);
}
void TabletAnswers::ShowCollected() {
    // A page that isn't open needs nothing here, because choosing its tab calls Open anyway.
    if (!IsTabletTabOpen(Enum_MapaeMainTab::Collect)) return;
    if (const auto page = PartOf<MapaeCollectionCon>(TabletKind)) page->Open();
}
void TabletAnswers::ShowEngraved(uint32_t result) {
    if (const auto window = Tablets::Window()) window->SlotNetworkResult(result);
}
void TabletAnswers::ShowFlag() {
    // The window must be open, but it may be on another page.
    if (!Opened<UICon_Mapae>(TabletKind)) return;
    if (const auto page = PartOf<MapaeAppearanceCon>(TabletKind)) page->SetFlag();
}

// --- Growing and joining

void TabletAnswers::ShowGrown(int result) {
    if (const auto page = PartOf<MapaeGrowUpCon>(TabletKind)) page->SetUpgradeResult(result);
}
void TabletAnswers::RefuseGrowth(int why) {
    if (const auto page = PartOf<MapaeGrowUpCon>(TabletKind)) page->UpgradeConClose(why);
}
void TabletAnswers::ShowEvolved(bool hasEvolved, int tablet) {
    // The tablet window shows an evolution only while its page for growing is open; the older
    // window hears of it in either case.
    const bool isShown = IsTabletTabOpen(Enum_MapaeMainTab::GrowUp);
    if (const auto page = isShown ? PartOf<MapaeGrowUpCon>(TabletKind) : nullptr)
        page->SetEvolutionResult(hasEvolved, tablet);
    if (const auto mounts = HorseCombineCon::Opened()) mounts->JoinResult(hasEvolved, tablet);
}
bool TabletAnswers::RefuseEvolution(int why) {
    const auto page = PartOf<MapaeGrowUpCon>(TabletKind);
    if (page) page->UpgradeConClose(why);
    if (const auto mounts = HorseCombineCon::Opened()) mounts->JoinRefused();
    // JoinRefused isn't given the reason, so the older window doesn't count here: without a page
    // for growing the result is false even if that window was told of the refusal.
    return page != nullptr;
}
