/*
 * Keeps a selection of two values inside a range and draws both as anchors within the parent of
 * the handles. Input goes from a pointer position to a part from 0 to 1, then to a value, and ends
 * in SetMax or SetMin, which clamp it, redraw and tell the listeners. Changes of the range go
 * through the same two setters, so the selection follows. Since each setter stops at the other end
 * of the selection, code that moves both ends has to choose the right order.
 */
#include "ui/framework/widgets/RangeSlider.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"

COMPONENT(RangeSlider, Control, FIELDS(BackGround, m_FillRect, m_Rect_maxHandle, m_Rect_minHandle, axis, HandleOffset),
          ACTIONS(SetMaxValue, SetMinValue, SetWholeNumbers))

// --- Values

float RangeSlider::ClampValue(float input) const {
    const bool isBelow = !(input >= m_f_MinValue); // written this way so that NaN counts as below, too
    const float inside = isBelow ? m_f_MinValue : std::min(input, m_f_MaxValue);
    // Rounded after clamping. This stays inside the range because SetMaxValue and SetMinValue
    // round the ends as well. Halves go to the even number: 2.5 gives 2, 3.5 gives 4.
    return m_WholeNumbers ? RoundHalfEven(inside) : inside;
}
float RangeSlider::PartOf(float value) const {
    const float length = m_f_MaxValue - m_f_MinValue;
    // The least length grows with the size of the ends, so that PartOf never divides by zero or by
    // mere rounding noise. Ends of 1000 need to be more than about 0.001 apart.
    const bool hasLength = length > std::max(std::abs(m_f_MaxValue), std::abs(m_f_MinValue)) * 1e-6f;
    return hasLength ? Clamp01((value - m_f_MinValue) / length) : 0;
}
float RangeSlider::ValueAt(float part) const {
    return Lerp(m_f_MinValue, m_f_MaxValue, Clamp01(part));
}
float RangeSlider::CurMaxValue() const {
    return m_WholeNumbers ? RoundHalfEven(curMaxValue) : curMaxValue;
}
float RangeSlider::CurMinValue() const {
    return m_WholeNumbers ? RoundHalfEven(curMinValue) : curMinValue;
}

void RangeSlider::SetMax(float input, bool sendCallback) {
    // The lower end is the floor: with a selection from 3 to 6, an input of 1 gives 3.
    const float value = std::max(ClampValue(input), curMinValue);
    // An unchanged value neither redraws nor calls listeners, so a listener that sets the same
    // value again causes no loop.
    if (value == curMaxValue) return;
    curMaxValue = value;
    UpdateVisuals();
    if (sendCallback) onMaxValueChanged.Fire(value);
}
void RangeSlider::SetMin(float input, bool sendCallback) {
    const float value = std::min(ClampValue(input), curMaxValue);
    if (value == curMinValue) return;
    curMinValue = value;
    UpdateVisuals();
    if (sendCallback) onMinValueChanged.Fire(value);
}

// If the range now ends below the selection, both ends of the selection move down with it.
void RangeSlider::SetMaxValue(float value) {
    m_f_MaxValue = std::max(value, m_f_MinValue);
    if (m_WholeNumbers) m_f_MaxValue = RoundHalfEven(m_f_MaxValue);
    // The lower end has to move first, because SetMax can't go below it. With a selection from 6
    // to 8 and a new end of 5, SetMin makes it 5 to 8 and SetMax then 5 to 5; SetMax alone would
    // stop at 6, outside the range.
    if (curMinValue > m_f_MaxValue) SetMin(m_f_MaxValue);
    SetMax(curMaxValue);
    // Needed even if the selection stayed the same, since its ends are now other parts of the
    // range.
    UpdateVisuals();
}
void RangeSlider::SetMinValue(float value) {
    m_f_MinValue = std::min(value, m_f_MaxValue);
    if (m_WholeNumbers) m_f_MinValue = RoundHalfEven(m_f_MinValue);
    // The mirror of SetMaxValue: here the upper end makes room first, because SetMin can't go
    // above it.
    if (curMaxValue < m_f_MinValue) SetMax(m_f_MinValue);
    SetMin(curMinValue);
    UpdateVisuals();
}
void RangeSlider::SetWholeNumbers(bool on) {
    m_WholeNumbers = on;
    // Setting the ends again rounds them and the selection. Switching whole numbers off doesn't
    // bring the old fractions back.
    SetMaxValue(m_f_MaxValue);
    SetMinValue(m_f_MinValue);
}

void RangeSlider::Enabled() {
    Control::Enabled();
    // Brings the selection into the range and places the handles, as both setters redraw in any
    // case.
    SetMaxValue(m_f_MaxValue);
    SetMinValue(m_f_MinValue);
}
void RangeSlider::CopiedFrom(const Component& original, const CopyMap& copies) {
    Control::CopiedFrom(original, copies);
    const auto& from = static_cast<const RangeSlider&>(original);
    // These values aren't among the FIELDS above. They are written directly, so that no listener
    // is called while copying.
    m_f_MaxValue = from.m_f_MaxValue;
    m_f_MinValue = from.m_f_MinValue;
    curMaxValue = from.curMaxValue;
    curMinValue = from.curMinValue;
    m_WholeNumbers = from.m_WholeNumbers;
    onMaxValueChanged.CopyBound(from.onMaxValueChanged, copies);
    onMinValueChanged.CopyBound(from.onMinValueChanged, copies);
}

// --- Looks

void RangeSlider::UpdateVisuals() {
    // With both ends at 0.5 of the range and an offset of 0.3, the handles stand at 0.2 and 0.8.
    // Only the drawing is spread, not the values.
    const float apart = curMinValue == curMaxValue ? HandleOffset : 0;
    const float from = NomalizedCurMinValue() - apart, to = NomalizedCurMaxValue() + apart;
    // Changes the anchors along the axis and keeps those across it. A part that the layout left
    // out is skipped.
    const auto anchor = [this](const Ref<RectTransform>& part, float low, float high) {
        if (!part) return;
        Vector2 min = part->AnchorMin(), max = part->AnchorMax();
        (axis == Axis::Horizontal ? min.X : min.Y) = low;
        (axis == Axis::Horizontal ? max.X : max.Y) = high;
        part->SetAnchors(min, max);
    };
    anchor(m_FillRect, from, to);
    anchor(m_Rect_maxHandle, to, to);
    anchor(m_Rect_minHandle, from, from);
}

// --- Dragging

bool RangeSlider::MayDrag(const PointerData& pointer) const {
    return pointer.Button == PointerButton::Left && IsUsable();
}
void RangeSlider::OnPointerDown(PointerData& pointer) {
    if (!MayDrag(pointer)) return;
    Control::OnPointerDown(pointer);
    // The upper handle moves only when it is dragged.
    if (!m_Rect_maxHandle || !m_Rect_maxHandle->Contains(pointer.Position)) UpdateDrag(pointer);
}
void RangeSlider::OnDrag(PointerData& pointer) {
    if (MayDrag(pointer)) UpdateDrag(pointer);
}

// Where the pointer is within the range, from 0 to 1.
std::optional<float> RangeSlider::PartAt(Vector2 pointer) const {
    // The parent of the moving parts is the room that stands for the whole range, not the track,
    // which may be larger.
    const Ref<RectTransform>& moved = m_Rect_maxHandle ? m_Rect_maxHandle : m_FillRect;
    const Ref<SceneObject> parent = moved ? moved->Object().Parent() : nullptr;
    const RectTransform* room = parent ? parent->Rectangle() : nullptr;
    const std::optional<Vector2> point = room ? room->ToLocalPoint(pointer) : std::nullopt;
    if (!point) return std::nullopt;
    const Rect area = room->Area();
    const bool isSideways = axis == Axis::Horizontal;
    const float length = isSideways ? area.Width : area.Height;
    const float from = isSideways ? point->X - area.X : point->Y - area.Y;
    // An area that begins at -100 and is 200 wide gives 150 / 200 = 0.75 for a point at 50.
    // Without any length there is no answer, and the drag does nothing.
    return length > 0 ? std::optional(Clamp01(from / length)) : std::nullopt;
}

// What the finger pressed first decides what the whole drag moves: one of the handles, or the bar between them.
void RangeSlider::UpdateDrag(const PointerData& pointer) {
    const std::optional<float> part = PartAt(pointer.Position);
    if (!part || !pointer.Pressed) return;
    const auto hits = [&](const Ref<SceneObject>& object) { return object && pointer.Pressed->IsChildOf(*object); };
    const auto hitsPart = [&](const Ref<RectTransform>& place) { return place && hits(&place->Object()); };
    // The handles are asked before the bar, so that a handle placed inside the bar still counts as
    // a handle.
    if (hitsPart(m_Rect_maxHandle)) return SetMax(ValueAt(*part));
    if (hitsPart(m_Rect_minHandle)) return SetMin(ValueAt(*part));
    if (hitsPart(m_FillRect)) return ShiftTo(*part);
    if (!hits(BackGround)) return;
    // On the track, only a pointer outside the selection has an effect. With 0.3 to 0.6 selected,
    // 0.8 moves the upper end and 0.1 the lower one, while 0.5 does nothing; so a drag begun here
    // can only widen the selection.
    if (*part > NomalizedCurMaxValue()) return SetMax(ValueAt(*part));
    if (*part < NomalizedCurMinValue()) SetMin(ValueAt(*part));
}

// Moves the selection and keeps its length. Upwards the upper end moves first, downwards the lower one, since neither
// may pass the other.
void RangeSlider::ShiftTo(float middle) {
    const float length = curMaxValue - curMinValue, half = length / 2;
    // Limited so that the whole length still fits. In a range from 0 to 10 with 2 to 4 selected, a
    // pointer at the far end wants 9 but gets 8, and the selection becomes 8 to 10.
    const float wanted = ClampValue(ValueAt(middle) - half),
                from = std::clamp(wanted, m_f_MinValue, m_f_MaxValue - length);
    const bool isUpward = from > curMinValue;
    // If SetMin came first in that example, it would stop at the old upper end, 4.
    if (isUpward) SetMax(from + length);
    SetMin(from);
    if (!isUpward) SetMax(from + length);
}

EnumMembers MembersOf(RangeSlider::Axis) {
    using enum RangeSlider::Axis;
    static constexpr EnumMember names[] = {{Horizontal, "Horizontal"}, {Vertical, "Vertical"}};
    return names;
}
