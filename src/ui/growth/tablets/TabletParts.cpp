/*
 * Looks up what the pages need to show a tablet: the player's own records in the game, names and
 * pictures in the tables, and the window itself in the UIManager. Level 1 is read from the
 * tablet's own row and higher levels from its rows of growth; a missing row gives null or an empty
 * text. ShowPicture and ShowEmpty work on the same three images, so a place can change between
 * them.
 */
#include "ui/growth/tablets/TabletParts.h"

#include "art/RankLooks.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/PictureOfRow.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/tablets/UICon_Mapae.h"
#include "ui/items/GradeGlow.h"
#include "ui/items/ItemIcon_New.h"

Ref<UICon_Mapae> Tablets::Window() {
    return UIManager::instance ? UIManager::instance->Find<UICon_Mapae>(enum_UICon::UICon_Mapae) : nullptr;
}
Enum_MapaeMainTab Tablets::ShownPage() {
    const Ref<UICon_Mapae> window = Window();
    return window ? window->currentMainTab : Enum_MapaeMainTab::None;
}

List<int> Tablets::RanksOf(std::optional<int> rank, bool withCash) {
    // A given rank is returned alone, even when withCash is set.
    if (rank) return {*rank};
    List<int> ranks;
    if (withCash) ranks.Add(CashRank);
    ranks.AddRange(ranksFromBest);
    return ranks;
}
bool Tablets::HasCashTablets() {
    return TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_RankEach.Contains(CashRank);
}

MapaeRef Tablets::Held(int index) {
    return Game().dicMapae_HoldData.Get(index);
}
int Tablets::LevelOf(int index) {
    const MapaeRef held = Held(index);
    return held ? held->iMapae_Level : 1;
}
int Tablets::SpareOf(const MapaeData& tablet) {
    return Limits::SparePieces(tablet.iMapae_RegistCnt);
}
const _TextData_MapaeInfo* Tablets::RowOf(int index) {
    return TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Get(index);
}
const _TextData_MapaeGrowupInfo* Tablets::GrownRow(int index, int level) {
    const auto* levels = TextDataHolder::GetTextData_MapaeGrowthInfo().m_dicTextData_MapaeGrowupInfo.Find(index);
    return levels ? levels->Get(level) : nullptr;
}
std::string Tablets::NameOf(int index, int level) {
    // Rows of growth begin at level 2, so lower levels read the tablet's own row.
    if (level < 2) {
        const auto* row = RowOf(index);
        return row ? row->strMapae_Name : "";
    }
    const auto* grown = GrownRow(index, level);
    return grown ? grown->strMapaeName : "";
}
std::string Tablets::IconOf(int index, int level) {
    if (level < 2) {
        const auto* row = RowOf(index);
        return row ? row->strMapae_Icon : "";
    }
    const auto* grown = GrownRow(index, level);
    return grown ? PictureOfTablet(grown->strMapaeIcon, index) : "";
}
int Tablets::CountedIn(int place, int value) {
    // The slots are numbered through, so a negative result means a main slot, where the full value
    // counts. For a sub slot, a percentage below 0 is raised to 0, so that it can't turn a gain
    // into a loss.
    const int subSlot = place - Limits::MainTablets;
    if (subSlot < 0) return value;
    const int percent = TextDataHolder::GetTextData_MapaeSlotInfo().SubSlotValuePercent(subSlot);
    return Limits::CountedOfTablet(value, std::max(percent, 0));
}
std::string Tablets::StepText(int level) {
    return PlusText(level - 1);
}
std::string Tablets::WithStep(const std::string& name, int level) {
    return level > 1 ? name + " " + StepText(level) : name;
}

static void ShowFrame(const Ref<Image>& frame, int rank, const Color& color) {
    if (!frame) return;
    frame->SetSprite(GradeBack(rank));
    frame->SetColor(color);
}
void Tablets::ShowPicture(const Picture& picture, int index, int level, bool cashGlows) {
    const auto* row = RowOf(index);
    if (!row) return;
    // White takes off the tint that ShowEmpty leaves on the frame.
    ShowFrame(picture.Frame, row->iMapae_Rank, Color::White);
    ShowGradeGlow(picture.Glow, row->iMapae_Rank);
    // This follows ShowGradeGlow, so that the glow of cash tablets isn't overridden by what their
    // rank alone would get.
    if (picture.Glow && cashGlows && row->iMapae_Rank == CashRank) {
        picture.Glow->Material = "ItemEventEff";
        ShowPart(picture.Glow, true);
    }
    ShowIcon(picture.Tablet, IconOf(index, level));
    ShowPart(picture.Tablet, true);
}
void Tablets::ShowInItemIcon(ItemIcon_New& icon, int index, int level) {
    const auto* row = RowOf(index);
    if (!row) return;
    icon.SetDirectly(IconOf(index, level), 1, AtlasType::BundleIconAtlas);
    icon.SetDirectly_Text("");
    icon.SetGradeBg(row->iMapae_Rank);
}
void Tablets::ShowEmpty(const Picture& picture) {
    ShowFrame(picture.Frame, 1, EmptyPlace);
    ShowGradeGlow(picture.Glow, 1);
    ShowPart(picture.Tablet, false);
}
void Tablets::ShowIcon(const Ref<Image>& icon, const std::string& sprite) {
    if (icon) icon->SetSprite(UIManager::instance->GetSprite(sprite, AtlasType::BundleIconAtlas));
}
void Tablets::ShowEngraving(const List<Ref<SceneObject>>& marks, const _TextData_MapaeSlotInfo* step) {
    // The marks start at 0 and the steps at 1: step 3 shows marks[2], and step 0 shows none.
    for (int i = 0; i < marks.Count(); ++i) ShowPart(marks[i], step && step->iSlot_EnchantStep == i + 1);
}

void Tablets::Pay(const TabletPrice& price, const Callback<void()>& pay) {
    // The question about diamonds is asked from the callback of the one for coins, so pay is
    // handed only to the second. Both values are captured by copy, because price is a reference
    // that may be gone when the callback runs.
    Dialogs::Pay(price.Coins, enum_CostType::Coin,
                 [pay, diamonds = price.Diamonds] { Dialogs::Pay(diamonds, enum_CostType::Gold, pay); });
}

Routine Tablets::Work(Ref<SceneObject> energy) {
    constexpr int Steps = 5, EnergyFrom = 3;
    Game().SoundEffect("Sound_UI_Repair");
    for (int step = 0; step < Steps; ++step) {
        // This is reached after 3 * 0.6 = 1.8 seconds, which leaves 1.2 seconds with the energy
        // shown. The parameter is a Ref by value, so the coroutine keeps its own copy across the
        // pauses.
        if (step == EnergyFrom) ShowPart(energy, true);
        co_await Seconds(0.6f);
    }
}
