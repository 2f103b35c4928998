/*
 * Sets up the transform window on top of SpiritWindow, which gets a table of pages and asks this
 * class for its panels. Static objects register the menu dot and the refreshes for badges and
 * transforms before any window exists. Closing marks the new transforms as seen, and Redress
 * brings the character's look in line with the check box.
 */
#include "ui/growth/guardians/UICon_Transform.h"

#include "engine/ClassInfo.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/Notices.h"
#include "game/Settings.h"
#include "game/player/PowerParts.h"
#include "game/records/AppliedStates.h"
#include "game/state/NewPieces.h"
#include "game/state/Waiting.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/GrowthLimits.h"
#include "ui/draws/RedrawPanel.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/growth/guardians/SpiritCollection.h"
#include "ui/hud/MenuDot.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_Transform, SpiritWindow,
          FIELDS(Control_TransformInfo_Combine, Control_TransformSujib, Control_Transform_Redraw, TransformSynthesisCon,
                 Rect_ListCon, StatCon),
          ACTIONS())

static const MenuDot transformDot{{.Places = {&BadgeManager_New::_obj_Badge_Transform},
                                   .Window = enum_UICon::UICon_Transform,
                                   .IsLit = [] { return NewPieces::AnyWaits(enum_UICon::UICon_Transform); }}};
// Kept only for its initialization, which adds the listener that marks this window as waiting when
// a transform can be redrawn.
static const int transformCanBeRedrawn =
    Notices::Of(BadgeNews::TransformRedraw).Add([] { Waiting::Set(enum_UICon::UICon_Transform, true); });
// The function gets the window as an argument, so nothing here has to hold on to an open one.
static const bool transformHasDots = WindowKinds::RefreshesWith<UICon_Transform>(
    Refresh::Badges, enum_UICon::UICon_Transform, [](UICon_Transform& window) { window.UpdateTransform_Badge(); });
// The player also turns back by himself, when the time is over.
static const bool followsTransform = WindowKinds::RefreshesWith<UICon_Transform>(
    Refresh::Transforms, enum_UICon::UICon_Transform, [](UICon_Transform& window) { window.Info().UseChanged(); });

// Transforms have no page for scrap, and one reward type under Failures where guardians have two.
// The list stands beside Info and Synthesis, the details beside Info alone. Appearance names no
// panels.
UICon_Transform::UICon_Transform()
    : SpiritWindow({.Kind = enum_UICon::UICon_Transform,
                    .Talisman = KnownItem::TransformTalisman,
                    .Power = PowerOf::Transformations,
                    .Switch = Settings::Convenience_TransformSetting,
                    .Shows = &PC::showTrans,
                    .Redraws = ToInt(ConfirmType::Transform),
                    .Failures = {RewardType::Transform},
                    .Pages = {
                        {.Tab = ToInt(TransformUITab::Info),
                         .Is = Page::Info,
                         .Panels = {Panel::Look, Panel::Info},
                         .HasList = true,
                         .HasDetails = true},
                        {.Tab = ToInt(TransformUITab::Synthesis),
                         .Is = Page::Synthesis,
                         .Panels = {Panel::Info, Panel::Synthesis},
                         .HasList = true},
                        {.Tab = ToInt(TransformUITab::Sujib),
                         .Is = Page::Collection,
                         .Panels = {Panel::Info, Panel::Collection}},
                        {.Tab = ToInt(TransformUITab::Appearance), .Is = Page::Appearance},
                        {.Tab = ToInt(TransformUITab::Retry), .Is = Page::Redraw, .Panels = {Panel::Redraw}},
                    }}) {}

SpiritCollection& UICon_Transform::Collection() const {
    return *Control_TransformSujib;
}
RedrawPanel& UICon_Transform::Redraws() const {
    return *Control_Transform_Redraw;
}

void UICon_Transform::OpenSound() {
    // Without a running GameMain the window opens silently.
    if (GameMain::Instance) Play_Sound("Sound_UI_Fullwindow");
}

void UICon_Transform::Close() {
    UICon::Close();
    TellPowerChange();
    // Seen needs the entries that the next line clears, so these two can't change places. After
    // the clearing, the same transforms aren't reported again at the next closing.
    NewPieces::Seen(enum_UICon::UICon_Transform, Control_TransformInfo_Combine->_dic_Check_TransformIndex);
    Control_TransformInfo_Combine->_dic_Check_TransformIndex.Clear();
    EndClosing();
}

void UICon_Transform::ShowSides(const PageKind& page) {
    // Both parts are set on each change of page, shown or hidden, so nothing is left from the page
    // before.
    ShowPart(Rect_ListCon, page.HasList);
    ShowPart(StatCon, page.HasDetails);
}

// Applies the check box to the own character. While he is awakened nothing changes, since he has the look of his
// awakening.
void UICon_Transform::Redress(PC& own) {
    // A transform number of 0 means that the character isn't transformed, so there is no look to
    // put on or take off. This test also guards the reference to transformInfo taken below.
    if (!own.transformInfo || own.transformInfo->iTransformID == 0 || own.transformInfo->i32AwakeTransIndex != 0)
        return;
    FieldObjectManage& field = *Game()._FieldObjectManage;
    const TransformInfo& form = *own.transformInfo;
    // With the box checked, the form is put on again with its skin and awakening step. Otherwise
    // the character goes back to the look of his original index. transformInfo itself isn't
    // changed here, so checking the box again can restore the same form.
    if (own.showTrans)
        field.CharTransform(own.unique,
                            {.Form = form.iTransformID, .Skin = form.iSkinID, .Awakening = form.iAwakenStep});
    else
        field.RevertCharTransform(own.unique, Game().MyOriginPcIndex());
}
