#include "ui/framework/widgets/RangeSlider.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/ui/RectTransform.h"
#include "game/EnumNames.h"
#include "game/enums/Tools.h"

COMPONENT(RangeSlider, Control,
          FIELDS(axis, BackGround, m_FillRect, m_Rect_maxHandle, m_Rect_minHandle, m_f_MaxValue, m_f_MinValue,
                 m_WholeNumbers, curMaxValue, curMinValue, HandleOffset),
          ACTIONS(SetMaxValue, SetMinValue, SetNomalizedCurMaxValue, SetNomalizedCurMinValue))
OPTIONAL(RangeSlider, SetNomalizedCurMaxValue, SetNomalizedCurMinValue) // for layouts to bind

// --- Values

float RangeSlider::Rounded(float value) const {
    return m_WholeNumbers ? RoundHalfEven(value) : value;
}
float RangeSlider::ClampValue(float input) const {
    return Rounded(input < m_f_MinValue ? m_f_MinValue : input > m_f_MaxValue ? m_f_MaxValue : input);
}
float RangeSlider::PartOf(float value) const {
    const float length = m_f_MaxValue - m_f_MinValue;
    const float scale = std::max(std::abs(m_f_MaxValue), std::abs(m_f_MinValue));
    if (std::abs(length) < std::max(1e-6f * scale, 1e-38f)) return 0;
    return Clamp01((value - m_f_MinValue) / length);
}
float RangeSlider::ValueAt(float part) const {
    return m_f_MinValue + Clamp01(part) * (m_f_MaxValue - m_f_MinValue);
}

void RangeSlider::SetMax(float input, bool sendCallback) {
    const float value = std::max(ClampValue(input), CurMinValue());
    if (value == curMaxValue) return;
    curMaxValue = value;
    UpdateVisuals();
    if (sendCallback) onMaxValueChanged.Fire(value);
}
void RangeSlider::SetMin(float input, bool sendCallback) {
    const float value = std::min(ClampValue(input), CurMaxValue());
    if (value == curMinValue) return;
    curMinValue = value;
    UpdateVisuals();
    if (sendCallback) onMinValueChanged.Fire(value);
}
void RangeSlider::SetMaxValue(float limit) {
    m_f_MaxValue = Rounded(std::max(limit, m_f_MinValue));
    SetMax(curMaxValue);
    UpdateVisuals();
}
void RangeSlider::SetMinValue(float limit) {
    m_f_MinValue = Rounded(std::min(limit, m_f_MaxValue));
    SetMin(curMinValue);
    UpdateVisuals();
}

void RangeSlider::Enabled() {
    SetMaxValue(m_f_MaxValue);
    SetMinValue(m_f_MinValue);
    UpdateVisuals();
}

// --- Looks

RectTransform* RangeSlider::RoomOf(const Ref<RectTransform>& part) const {
    const bool isOwn = part && &part->Object() == &Object();
    return part && !isOwn && part->Object().Parent() ? part->Object().Parent()->Rectangle() : nullptr;
}

void RangeSlider::UpdateVisuals() {
    const float apart = curMinValue == curMaxValue ? HandleOffset : 0;
    const float from = NomalizedCurMinValue() - apart, to = NomalizedCurMaxValue() + apart;
    const auto place = [this](const Ref<RectTransform>& part, float low, float high) {
        if (!part) return;
        if (axis == RangeSlider_Axis::Horizontal)
            part->SetAnchors({low, 0}, {high, 1});
        else
            part->SetAnchors({0, low}, {1, high});
    };
    if (RoomOf(m_FillRect)) place(m_FillRect, from, to);
    if (!RoomOf(m_Rect_maxHandle)) return;
    place(m_Rect_maxHandle, to, to);
    place(m_Rect_minHandle, from, from);
}

// --- Dragging

bool RangeSlider::MayDrag(const PointerData& pointer) const {
    return IsActiveAndEnabled() && IsUsable() && pointer.Button == PointerButton::Left;
}
void RangeSlider::OnPointerDown(PointerData& pointer) {
    if (!MayDrag(pointer)) return;
    Control::OnPointerDown(pointer);
    // The upper handle stays where it is until it is dragged.
    if (RoomOf(m_Rect_maxHandle) && m_Rect_maxHandle->Contains(pointer.Position)) return;
    UpdateDrag(pointer);
}
void RangeSlider::OnDrag(PointerData& pointer) {
    if (MayDrag(pointer)) UpdateDrag(pointer);
}

// What was pressed decides for the whole drag.
void RangeSlider::UpdateDrag(const PointerData& pointer) {
    RectTransform* room = RoomOf(m_Rect_maxHandle) ? RoomOf(m_Rect_maxHandle) : RoomOf(m_FillRect);
    const std::optional<Vector2> point = room ? room->ToLocalPoint(pointer.Position) : std::nullopt;
    if (!point) return;
    const Rect area = room->Area();
    const bool sideways = axis == RangeSlider_Axis::Horizontal;
    const float length = sideways ? area.Width : area.Height;
    if (length <= 0) return;
    const float part = Clamp01((sideways ? point->X - area.X : point->Y - area.Y) / length);

    const auto isPressed = [&](const auto& target) {
        if constexpr (std::is_same_v<std::decay_t<decltype(target)>, Ref<SceneObject>>)
            return target && pointer.Pressed == target;
        else
            return target && pointer.Pressed == Ref<SceneObject>(&target->Object());
    };
    if (isPressed(m_Rect_maxHandle))
        SetMax(ValueAt(part));
    else if (isPressed(m_Rect_minHandle))
        SetMin(ValueAt(part));
    else if (isPressed(BackGround)) {
        if (part > NomalizedCurMaxValue()) SetMax(ValueAt(part));
        if (part < NomalizedCurMinValue()) SetMin(ValueAt(part));
    } else if (isPressed(m_FillRect)) {
        const Vector2 middle = (m_FillRect->AnchorMin() + m_FillRect->AnchorMax()) * 0.5f;
        MoveRange(part - (sideways ? middle.X : middle.Y));
    }
}

// The end in front goes first, so that neither is held up by the other.
void RangeSlider::MoveRange(float by) {
    const float oldMin = NomalizedCurMinValue(), oldMax = NomalizedCurMaxValue();
    float min = oldMin + by, max = oldMax + by;
    if (min <= 0) min = 0, max = oldMax - oldMin;
    if (max >= 1) max = 1, min = oldMin - oldMax + 1;
    if (by > 0) {
        SetMax(ValueAt(max));
        SetMin(ValueAt(min));
    } else {
        SetMin(ValueAt(min));
        SetMax(ValueAt(max));
    }
}
