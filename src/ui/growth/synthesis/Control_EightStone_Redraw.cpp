/*
 * Gives the redraw list what is particular to zodiac stones: the kinds of confirmation and draw,
 * the look of a piece, the texts and the badge. Stones are looked up by index through Zodiac, and
 * no state is kept here.
 */
#include "ui/growth/synthesis/Control_EightStone_Redraw.h"

#include "engine/ClassInfo.h"
#include "game/GameMain.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/zodiac/ZodiacStones.h"
#include "ui/settings/BadgeManager_New.h"

COMPONENT(Control_EightStone_Redraw, RedrawListCon, FIELDS(), ACTIONS())

ConfirmType Control_EightStone_Redraw::Type() const {
    return ConfirmType::ZodiacStone;
}
GachaType Control_EightStone_Redraw::Draw() const {
    return GachaType::ZODIAC;
}
RedrawListCon::Piece Control_EightStone_Redraw::PieceOf(int index) const {
    const auto* stone = Zodiac::FindStone(index);
    // An index without a stone gives an empty piece instead of an error.
    if (!stone) return {};
    Piece piece{stone->strZodiacName,     stone->strIconName,           stone->iGrade,
                AtlasType::BundleUIAtlas, Zodiac::HeldCount(index) > 0, {}};
    // Type and value of a stat share an index, so the list of values must be at least as long as
    // that of types.
    for (int i = 0; i < stone->iSetStatus.Count(); ++i)
        piece.Stats.Add({stone->iSetStatus[i], stone->iSetStatus_Value[i]});
    return piece;
}
std::string Control_EightStone_Redraw::BulkName() const {
    return GameMain::GetAutoTranslate("UI.Redraw.Name.ZodiacStone", "십이지패");
}
std::string Control_EightStone_Redraw::ConfirmText() const {
    return GameMain::GetAutoTranslate("Control_EightStone_Redraw.ClickConfirm.107.15", " 십이지패를 확정하시겠습니까?");
}
std::string Control_EightStone_Redraw::ChangeText() const {
    return GameMain::GetTranslationFile("UI.EightStone.Redraw.MSG.3") + "\n\n<color=#ff0000>" +
           GameMain::GetTranslationFile("UI.EightStone.Redraw.MSG.4") + "</color>";
}
void Control_EightStone_Redraw::ShowBadge(bool on) {
    // Without a badge manager the change is dropped.
    if (const auto badges = UIManager::instance->BadgeManager()) badges->Update_ZodiacStone_Redraw(on);
}
