/*
 * Supplies what is particular to tablets in the redraw window: kind, table data, wording and
 * badge. RedrawListCon runs the list, the questions and the sending, and calls these methods when
 * it needs them.
 */
#include "ui/growth/synthesis/MapaeRedrawCon.h"

#include "engine/ClassInfo.h"
#include "game/GameMain.h"
#include "game/records/Growth.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/settings/BadgeManager_New.h"

COMPONENT(MapaeRedrawCon, RedrawListCon, FIELDS(), ACTIONS())

ConfirmType MapaeRedrawCon::Type() const {
    return ConfirmType::Mapae;
}
GachaType MapaeRedrawCon::Draw() const {
    return GachaType::MAPAE;
}
RedrawListCon::Piece MapaeRedrawCon::PieceOf(int index) const {
    const auto* tablet = TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Get(index);
    // The empty name tells RedrawListCon to leave the entry out of its list and to ask no question
    // about it.
    if (!tablet) return {};
    Piece piece{tablet->strMapae_Name,
                tablet->strMapae_Icon,
                tablet->iMapae_Rank,
                AtlasType::BundleMapae,
                Game().dicMapae_HoldData.Contains(index),
                {}};
    // Stat and value are paired by position, so iMapae_StatValue needs an entry for each stat.
    for (int i = 0; i < tablet->iMapae_Stat.Count(); ++i)
        piece.Stats.Add({tablet->iMapae_Stat[i], tablet->iMapae_StatValue[i]});
    return piece;
}
std::string MapaeRedrawCon::BulkName() const {
    return GameMain::GetAutoTranslate("UI.Redraw.Name.Mapae", "마패");
}
// The sentence starts without its object, because Ask puts the coloured name of the tablet in
// front. ChangeText is joined in the same way.
std::string MapaeRedrawCon::ConfirmText() const {
    return GameMain::GetAutoTranslate("MapaeRedrawCon.ClickConfirm.138.15", "를 확정하시겠습니까?") + "\n\n" +
           GameMain::GetAutoTranslate("MapaeRedrawCon.ClickConfirm.139.20",
                                      "<color=#ff0000>(확정시 다른 마패로 교체가 불가합니다.)</color>");
}
std::string MapaeRedrawCon::ChangeText() const {
    return GameMain::GetAutoTranslate("MapaeRedrawCon.ClickChange.167.139", "마패를 변경하시겠습니까?") +
           "\n\n<color=#ff0000>" +
           GameMain::GetAutoTranslate("MapaeRedrawCon.ClickChange.169.13", "(동일한 등급 내 다른 마패로 교체됩니다.)") +
           "</color>";
}
void MapaeRedrawCon::ShowBadge(bool on) {
    if (const auto badges = UIManager::instance->BadgeManager()) badges->Update_Mapae_Redraw(on);
}
