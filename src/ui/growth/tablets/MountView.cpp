/*
 * Draws a mount and its flag into a picture of the given size. SetShown turns the model and makes
 * the socket for the flag; Draw then reads both sockets, and draws nothing before the mount's
 * socket has a model name.
 */
#include "ui/growth/tablets/MountView.h"

#include "art/field/Figure.h"
#include "art/field/FigureArt.h"
#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/draw/Painter.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "world/Model.h"
#include "world/ModelSocket.h"

COMPONENT(MountView, ModelView, FIELDS(), ACTIONS())

void MountView::SetShown(bool on) {
    ModelView::SetShown(on);
    if (!Turntable) return;
    // Made once, on the first call that finds a Turntable, whatever the value of on.
    if (!FlagModelSocket) FlagModelSocket = SceneObject::Create("Flag", Turntable)->AddComponent<ModelSocket>();
    Turntable->SetLocalRotation(on ? Quaternion::Euler(0, -90, 0) : Quaternion());
    AppearanceModelSocket->Object().SetLocalPosition(on ? Vector3{-0.3f, 0, -0.6f} : Vector3::Zero);
    FlagModelSocket->Object().SetActive(on);
}

void MountView::Draw(Painter& painter, Vector2 size) {
    if (!Turntable || AppearanceModelSocket->_ModelName.empty()) return;
    constexpr float Height = 190; // how high a picture has to be to show a mount in its usual size
    constexpr float FeetAt = 0.84f;
    // A picture 380 high gives a scale of 2, with the feet at Y = 380 * 0.84 = 319.2.
    const float scale = size.Y / Height;
    const Vector2 feet{size.X / 2, size.Y * FeetAt};
    const Facing facing = Direction();
    const Ref<Figure> flag =
        IsShown(FlagModelSocket) && FlagModelSocket->_Model ? FlagModelSocket->_Model->GetComponent<Figure>() : nullptr;
    const auto drawFlag = [&] {
        if (flag) DrawBanner(painter, flag->Banner, feet, facing, Clock::GameTime(), scale);
    };
    // What is drawn later covers what is there, so a flag behind the mount comes first and one
    // before it last.
    if (IsBannerBehind(facing)) drawFlag();
    DrawMount(painter, MountNamed(AppearanceModelSocket->_ModelName), feet, facing, Clock::GameTime() / 2, scale);
    if (!IsBannerBehind(facing)) drawFlag();
}
