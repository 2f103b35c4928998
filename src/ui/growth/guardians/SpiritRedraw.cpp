/*
 * Supplies what sets the redraw lists of guardians and transforms apart: the collection in which a
 * piece is looked up, the kind of draw, the texts of the questions and the badge to switch.
 * PieceOf serves both kinds and asks the virtual Type() how to treat repeated stats. The derived
 * classes answer the other virtual methods of RedrawListCon.
 */
#include "ui/growth/guardians/SpiritRedraw.h"

#include "engine/ClassInfo.h"
#include "tables/growth/class_SinSuEff.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/Words.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/settings/BadgeManager_New.h"

COMPONENT(SpiritRedraw, RedrawListCon, FIELDS(), ACTIONS())
COMPONENT(Control_SuhoRedraw, SpiritRedraw, FIELDS(), ACTIONS())
COMPONENT(Control_TransformRedraw, SpiritRedraw, FIELDS(), ACTIONS())

RedrawListCon::Piece SpiritRedraw::PieceOf(int index) const {
    const auto spirit = all.Find(index);
    // An index that the collection doesn't know gives an empty Piece.
    if (!spirit) return {};
    Piece piece{spirit->Name, spirit->Icon, spirit->Grade, atlas, all.Held(index).has_value(), {}};
    for (const class_SinSuEff& effect : spirit->Effects) {
        const auto isSame = [&](const auto& stat) { return stat.first == effect.iStat; };
        // Guardians get one entry for each stat: two effects of 10 and 20 on the same stat become
        // 30. For transforms the pointer stays null, so the same two effects remain separate
        // entries of 10 and 20.
        if (auto* same = Type() == ConfirmType::Sinsu ? piece.Stats.Find(isSame) : nullptr)
            same->second += effect.iVer;
        else
            piece.Stats.Add({effect.iStat, effect.iVer});
    }
    return piece;
}

// --- Guardians

Control_SuhoRedraw::Control_SuhoRedraw() : SpiritRedraw(Spirits::Guardians(), AtlasType::BundleSinsu) {}
ConfirmType Control_SuhoRedraw::Type() const {
    return ConfirmType::Sinsu;
}
GachaType Control_SuhoRedraw::Draw() const {
    return GachaType::SUHO;
}
std::string Control_SuhoRedraw::BulkName() const {
    return Words("UI.MAIN.ICON.PET");
}
std::string Control_SuhoRedraw::ConfirmText() const {
    return Words("UI.SUHO.COMFIRM") + "\n\n" + Words("UI.SUHO.CANT.REDRAW.CONFIRM");
}
std::string Control_SuhoRedraw::ChangeText() const {
    // The colour tags enclose just the second text, which makes it red; the empty line keeps it
    // apart from the question.
    return Words("UI.SUHO.REDRAW.CONFIRM") + "\n\n<color=#ff0000>" + Words("UI.SUHO.REDRAW.SAME.GRADE") + "</color>";
}
void Control_SuhoRedraw::ShowBadge(bool on) {
    // Without a badge manager nothing is switched, but UIManager::instance itself must exist.
    if (const auto badges = UIManager::instance->BadgeManager()) badges->Update_Suho_Redraw(on);
}

// --- Transforms

Control_TransformRedraw::Control_TransformRedraw() : SpiritRedraw(Spirits::Transforms(), AtlasType::BundleTransform) {}
ConfirmType Control_TransformRedraw::Type() const {
    return ConfirmType::Transform;
}
GachaType Control_TransformRedraw::Draw() const {
    return GachaType::TRANSFORM;
}
std::string Control_TransformRedraw::BulkName() const {
    return Words("UI.Transform.Title");
}
std::string Control_TransformRedraw::ConfirmText() const {
    return Words("UI.Transform.Redraw.MSG.1") + "\n\n" + Words("UI.Transform.Redraw.MSG.2");
}
std::string Control_TransformRedraw::ChangeText() const {
    return Words("UI.Transform.Redraw.MSG.3") + "\n<color=#ff0000>" + Words("UI.Transform.Redraw.MSG.4") + "</color>";
}
void Control_TransformRedraw::ShowBadge(bool on) {
    if (const auto badges = UIManager::instance->BadgeManager()) badges->Update_Transform_Redraw(on);
}
