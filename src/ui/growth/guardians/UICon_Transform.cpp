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
#include "ui/draws/RedrawPanels.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/growth/guardians/Control_AppearanceCon.h"
#include "ui/growth/guardians/SpiritCollection.h"
#include "ui/growth/synthesis/SynthesisCounts.h"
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
static const int transformCanBeRedrawn =
    Notices::Of(BadgeNews::TransformRedraw).Add([] { Waiting::Set(enum_UICon::UICon_Transform, true); });
static const bool transformHasDots = WindowKinds::RefreshesWith<UICon_Transform>(
    Refresh::Badges, enum_UICon::UICon_Transform, [](UICon_Transform& window) { window.UpdateTransform_Badge(); });

UICon_Transform::UICon_Transform()
    : SpiritWindow({.Kind = enum_UICon::UICon_Transform,
                    .Talisman = KnownItem::TransformTalisman,
                    .Power = PowerOf::Transformations,
                    .Switch = Settings::Convenience_TransformSetting,
                    .Shows = &PC::showTrans,
                    .Redraws = ToInt(ConfirmType::Transform),
                    .Failures = {RewardType::Transform}}) {}

void UICon_Transform::OpenSound() {
    if (GameMain::Instance) Play_Sound("Sound_UI_Fullwindow");
}

void UICon_Transform::Close() {
    UICon::Close();
    TellPowerChange();
    NewPieces::Seen(enum_UICon::UICon_Transform, Control_TransformInfo_Combine->_dic_Check_TransformIndex);
    Control_TransformInfo_Combine->_dic_Check_TransformIndex.Clear();
    EndClosing();
}

// --- Tabs

SpiritWindow::Page UICon_Transform::CurrentPage() const {
    switch (static_cast<TransformUITab>(MainTab)) {
    case TransformUITab::Info: return Page::Info;
    case TransformUITab::Synthesis: return Page::Synthesis;
    case TransformUITab::Sujib: return Page::Collection;
    case TransformUITab::Appearance: return Page::Appearance;
    case TransformUITab::Retry: return Page::Redraw;
    default: return Page::None;
    }
}

void UICon_Transform::ClickMainTab(int tab) {
    using enum TransformUITab;
    const auto kind = static_cast<TransformUITab>(tab);
    UpdateTransform_Badge();
    MainTab = tab;
    SetRect(tab);
    PaintTabs(Text_MainTab, image_SelectedMainTab, tab);
    AllOff();
    ShowPart(Rect_ListCon, kind != Sujib && kind != Retry);
    for (const Ref<SceneObject>& details : {InnerCon, StatCon}) ShowPart(details, kind == Info);
    switch (kind) {
    case Info:
        AppearanceCon->Open();
        Control_TransformInfo_Combine->Open();
        break;
    case Synthesis:
        Control_TransformInfo_Combine->Open();
        TransformSynthesisCon->Open();
        SynthesisFullstackUpdate(RewardType::Transform);
        break;
    case Sujib:
        Control_TransformInfo_Combine->Open();
        Control_TransformSujib->Open();
        break;
    case Retry: Control_Transform_Redraw->Open(); break;
    default: break;
    }
}

void UICon_Transform::SetRect(int tab) {
    ShowPart(Control_TransformInfo_Combine->SubTabCon, tab != ToInt(TransformUITab::Retry));
    ShowPart(Control_TransformInfo_Combine->FilterCon, tab == ToInt(TransformUITab::Info));
}

void UICon_Transform::AllOff() {
    ShowPart(Control_TransformInfo_Combine, false);
    ShowPart(Control_TransformSujib, false);
    ShowPart(Control_Transform_Redraw, false);
    ShowPart(AppearanceCon, false);
    TransformSynthesisCon->Close();
    ResetButton();
}

// Applies the check box to the own character. While he is awakened nothing changes, since he has the look of his
// awakening.
void UICon_Transform::Redress(PC& own) {
    if (!own.transformInfo || own.transformInfo->iTransformID == 0 || own.transformInfo->i32AwakeTransIndex != 0)
        return;
    FieldObjectManage& field = *Game()._FieldObjectManage;
    const TransformInfo& form = *own.transformInfo;
    if (own.showTrans)
        field.CharTransform(own.unique,
                            {.Form = form.iTransformID, .Skin = form.iSkinID, .Awakening = form.iAwakenStep});
    else
        field.RevertCharTransform(own.unique, Game().MyOriginPcIndex());
}
