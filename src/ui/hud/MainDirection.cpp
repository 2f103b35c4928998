/*
 * Turns the way to the goal into an angle on the screen, ten times a second. Follow hides the sign
 * if anything it needs is absent or the goal is in view. Otherwise it first moves the sign clear
 * of other lines and then has ShowIt turn the arrow and write the distance.
 */
#include "ui/hud/MainDirection.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/world/Camera.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "map/DirectionArrow.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/UICon_Boss_Hp.h"
#include "world/PC.h"
#include "world/camera/BasicCameraFollow.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(MainDirection, Component, FIELDS(DistanceText, Direction), ACTIONS())

void MainDirection::Created() {
    constexpr float Pause = 0.1f;
    Repeat("Follow", Pause, Pause, [this] { Follow(); }); // also runs while this is hidden, in order to show it
}

void MainDirection::Follow() {
    const Ref<DirectionArrow3D>& arrow = Game()._Dir_Arrow;
    const Ref<PC> own = OwnCharacter();
    const Ref<Camera> camera = Game().basicCameraFollow ? Game().basicCameraFollow->_Camera : nullptr;
    if (!arrow || !own || !camera || !arrow->HasTarget() || !arrow->Object().ActiveInHierarchy()) return HideIt();
    if (arrow->IsGoalSeen()) return HideIt();
    // Heights are left out, so a goal on a hill doesn't change the direction.
    const Vector3 way = (arrow->Goal()->Position() - own->Object().Position()).OnGround();
    const Vector3 ahead = camera->Object().Forward(), right = camera->Object().Right();
    // The camera may look downwards. Its forward direction is flattened and brought back to length
    // 1, or else the upward part would come out too small and the arrow would lean sideways. A
    // goal straight ahead gives 90 degrees, one to the right gives 0.
    const float up = Vector3::Dot(way, Vector3(ahead.X, 0, ahead.Z).Normalized());
    KeepClearOfBars();
    ShowIt(std::atan2(up, Vector3::Dot(way, right)) * 180 / std::numbers::pi_v<float>, arrow->TilesToGoal());
}

// The sign stands below the bar of a boss. During a siege it stands below all lines of the siege, and the bar is one of
// them.
void MainDirection::KeepClearOfBars() {
    constexpr Vector2 Usual{0, -66}, BelowBar{0, -110};
    constexpr float AsideInSiege = 256, HighestInSiege = 167, Gap = 6;
    RectTransform& own = *Object().Rectangle();
    const auto bar = Visible<UICon_Boss_Hp>(enum_UICon::UICon_Boss_Hp);
    const Ref<BaseScreenUI> screen = MainScreen();
    if (!screen || !screen->IsSiegeShown()) return own.SetAnchoredPosition(bar ? BelowBar : Usual);
    // The lower edge is negative below the anchor, hence the sign. If the bar ends at 200 and the
    // lines at 150, the largest of 156, 206 and 167 is taken, and the sign stands at -206.
    const float endOfBar = bar ? -bar->Object().Rectangle()->OffsetMin().Y : 0;
    const float above = std::max({screen->EndOfLines() + Gap, endOfBar + Gap, HighestInSiege});
    own.SetAnchoredPosition({AsideInSiege, -above});
}

void MainDirection::ShowIt(float dir, float left) {
    Object().SetActive(true);
    Direction->Object().SetLocalRotation(Quaternion::Euler({0, 0, dir}));
    DistanceText->SetText(MetresText(left));
}
void MainDirection::HideIt() {
    Object().SetActive(false);
}
