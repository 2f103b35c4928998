/*
 * Turns a kind and an index into one common record, so that callers needn't know which table a
 * piece comes from. Guardians and transforms come through Spirits, tablets and zodiac stones
 * straight from their table rows, and both paths add whether the player holds the piece. Show and
 * ShowStats write such data into the parts of a row. A new kind needs a case in Of, All and
 * IsGoodEnough, and an entry in RedrawKinds::All for KindOf.
 */
#include "ui/draws/RedrawPiece.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/GameNames.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"
#include "tables/growth/class_SinSuEff.h"
#include "ui/draws/RedrawKinds.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/items/GradeGlow.h"

namespace {
// The only source that sets Attack; tablets and zodiac stones leave it at 0. The effects are all
// taken over, without the stop at 0 that StatsOf has.
std::optional<RedrawPiece> SpiritOf(const Spirits& kind, AtlasType atlas, int index) {
    const std::optional<Spirit> spirit = kind.Find(index);
    if (!spirit) return {};
    RedrawPiece piece{.Grade = spirit->Grade,
                      .Attack = spirit->Attack,
                      .Name = spirit->Name,
                      .Icon = spirit->Icon,
                      .Atlas = atlas,
                      .IsHeld = kind.Held(index).has_value()};
    for (const class_SinSuEff& effect : spirit->Effects) piece.Stats.Add({effect.iStat, effect.iVer});
    return piece;
}
const auto& Tablets() {
    return TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each;
}
const auto& ZodiacStones() {
    return TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo;
}
// Returns the stats of a table's row with their values. The first stat that is 0 ends the list.
template <int N>
List<std::pair<int, int>> StatsOf(const Array<int, N>& stats, const Array<int, N>& values) {
    // The bound is tested before the stat, so a full array is read to its end and no further.
    // Stats 3, 5, 0, 8 with values 10, 20, 0, 40 give (3, 10) and (5, 20); the 8 is never reached.
    List<std::pair<int, int>> found;
    for (int i = 0; i < N && stats[i] != 0; ++i) found.Add({stats[i], values[i]});
    return found;
}
std::optional<RedrawPiece> TabletOf(int index) {
    const auto* row = Tablets().Get(index);
    // An index without a row gives no piece, which makes RedrawPanel leave that entry out of its
    // list.
    if (!row) return {};
    return RedrawPiece{.Grade = row->iMapae_Rank,
                       .Name = row->strMapae_Name,
                       .Icon = row->strMapae_Icon,
                       .Atlas = AtlasType::BundleMapae,
                       .IsHeld = Game().dicMapae_HoldData.Contains(index),
                       .Stats = StatsOf(row->iMapae_Stat, row->iMapae_StatValue)};
}
std::optional<RedrawPiece> ZodiacStoneOf(int index) {
    const auto* row = ZodiacStones().Get(index);
    if (!row) return {};
    return RedrawPiece{.Grade = row->iGrade,
                       .Name = row->strZodiacName,
                       .Icon = row->strIconName,
                       .Atlas = AtlasType::BundleUIAtlas,
                       .IsHeld = Game().Dic_Zodiac_HoldData.Contains(index),
                       .Stats = StatsOf(row->iSetStatus, row->iSetStatus_Value)};
}
} // namespace

// Empty when the kind isn't one of these four or its data lacks the index, so callers must test
// the result before they read the piece.
std::optional<RedrawPiece> RedrawPiece::Of(ConfirmType kind, int index) {
    switch (kind) {
    case ConfirmType::Sinsu: return SpiritOf(Spirits::Guardians(), AtlasType::BundleSinsu, index);
    case ConfirmType::Transform: return SpiritOf(Spirits::Transforms(), AtlasType::BundleTransform, index);
    case ConfirmType::Mapae: return TabletOf(index);
    case ConfirmType::ZodiacStone: return ZodiacStoneOf(index);
    default: return {};
    }
}
List<int> RedrawPiece::All(ConfirmType kind) {
    switch (kind) {
    case ConfirmType::Sinsu: return Spirits::Guardians().All();
    case ConfirmType::Transform: return Spirits::Transforms().All();
    case ConfirmType::Mapae: return Tablets().Keys();
    case ConfirmType::ZodiacStone: return ZodiacStones().Keys();
    default: return {};
    }
}
// Other kinds give false, so RedrawWindows::NoteDrawn can pass on the Null of KindOf without a
// check of its own.
bool RedrawPiece::IsGoodEnough(ConfirmType kind, int index) {
    switch (kind) {
    case ConfirmType::Sinsu: return TextDataHolder::GetTextData_SinSuInfo().IsRedrawRank(index);
    case ConfirmType::Transform: return TextDataHolder::GetTextData_TransformInfo().IsRedrawRank(index);
    case ConfirmType::Mapae: return TextDataHolder::GetTextData_MapaeInfo().IsRedrawRank(index);
    case ConfirmType::ZodiacStone: return TextDataHolder::GetTextData_ZodiacStoneInfo().IsRedrawRank(index);
    default: return false;
    }
}
ConfirmType RedrawPiece::KindOf(GachaType drawn) {
    for (const RedrawKind& kind : RedrawKinds::All)
        if (kind.Drawn == drawn) return kind.Asked;
    return ConfirmType::Null;
}

void RedrawPiece::Show(const Ref<Image>& picture, const Ref<Image>& background, const Ref<Text>& name) const {
    picture->SetSprite(UIManager::instance->GetSprite(Icon, Atlas));
    background->SetSprite(GradeBack(Grade));
    name->SetText(Name);
    PaintInGrade(name, Grade);
}
// Each stat adds one line to both labels, which keeps a name level with its value. A stat of 0
// ends the output even if others follow, and an empty list clears both labels.
void RedrawPiece::ShowStats(const List<std::pair<int, int>>& stats, const Ref<Text>& names, const Ref<Text>& values) {
    std::string left, right;
    for (const auto& [stat, value] : stats) {
        if (stat == 0) break;
        const auto [name, unit] = NameAndUnit(stat);
        left += name + "\n";
        right += StatAmount(value, unit) + "\n";
    }
    names->SetText(left);
    values->SetText(right);
}
