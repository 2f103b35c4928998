#include "ui/growth/tablets/MountView.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/draw/FigureArt.h"
#include "engine/draw/Painter.h"
#include "engine/ui/RectTransform.h"
#include "ui/framework/ShowPart.h"
#include "world/ModelSocket.h"

COMPONENT(MountView, ModelView, FIELDS(), ACTIONS())

namespace {
Color CoatOf(const std::string& model) {
    static const std::pair<const char*, Color> coats[] = {
        {"Black", Color::Bytes(52, 46, 50)},    {"Red", Color::Bytes(150, 58, 36)},
        {"White", Color::Bytes(226, 222, 214)}, {"Spotted", Color::Bytes(190, 176, 158)},
        {"Girin", Color::Bytes(204, 160, 62)},  {"Grey", Color::Bytes(128, 128, 134)},
        {"Blue", Color::Bytes(74, 98, 138)},    {"Donkey", Color::Bytes(140, 124, 110)},
        {"Gold", Color::Bytes(214, 176, 92)},
    };
    for (const auto& [word, coat] : coats)
        if (Contains(model, word)) return coat;
    return Color::Bytes(120, 80, 54);
}
} // namespace

void MountView::SetShown(bool on) {
    ModelView::SetShown(on);
    if (!Turntable) return;
    if (!FlagModelSocket) FlagModelSocket = SceneObject::Create("Flag", Turntable)->AddComponent<ModelSocket>();
    Turntable->SetLocalRotation(on ? Quaternion::Euler(0, -90, 0) : Quaternion());
    AppearanceModelSocket->Object().SetLocalPosition(on ? Vector3{-0.3f, 0, -0.6f} : Vector3::Zero);
    FlagModelSocket->Object().SetActive(on);
}

void MountView::Draw(Painter& painter, Vector2 size) {
    if (!Turntable || AppearanceModelSocket->_ModelName.empty()) return;
    const float scale = size.Y / 190;
    const Vector2 feet{size.X / 2, size.Y * 0.84f};
    const bool hasFlag = IsShown(FlagModelSocket) && !FlagModelSocket->_ModelName.empty();
    DrawMount(painter, CoatOf(AppearanceModelSocket->_ModelName), feet, Direction(), Clock::GameTime() / 2, scale);
    if (!hasFlag) return;
    // The flag's model tells its size.
    const float cloth = (FlagModelSocket->_ModelName.ends_with('L')   ? 34.f
                         : FlagModelSocket->_ModelName.ends_with('M') ? 27.f
                                                                      : 20.f) *
                        scale;
    const Vector2 top{feet.X, feet.Y - 150 * scale}, foot{feet.X, feet.Y - 62 * scale};
    painter.DrawLine(foot, top, Color::Bytes(90, 62, 40), 3 * scale);
    painter.FillPolygon({top, {top.X + cloth * 1.3f, top.Y + cloth * 0.3f}, {top.X, top.Y + cloth * 0.8f}},
                        Color::Bytes(176, 44, 38));
}
