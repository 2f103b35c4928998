/*
 * Opens a list by copying a hidden template, filling it with a row for each option and hanging it,
 * with a transparent cover, on the topmost canvas. A press on a row sets the value and then closes
 * the list; one on the cover only closes it. SetValue and SetSilently both go through Become,
 * which keeps the index within the options and refreshes the caption, but only SetValue raises
 * OnChanged.
 */
#include "engine/ui/Dropdown.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

COMPONENT(Dropdown, Control, FIELDS(Caption), ACTIONS(SetValue, SetSilently, ClearOptions, Show, Hide))

// The open one. There can't be a second one, since nothing else can be pressed while a list is open.
static Ref<Dropdown> opened;

void Dropdown::AddOptions(const List<std::string>& labels) {
    options.AddRange(labels);
    ShowValue();
}
void Dropdown::ClearOptions() {
    options.Clear();
    value = 0;
    ShowValue();
}
// The choice falls back to the first option without an event. To keep it, a caller has to read the
// value before and set it again afterwards.
void Dropdown::SetOptions(const List<std::string>& labels) {
    ClearOptions();
    AddOptions(labels);
}

bool Dropdown::Become(int newValue) {
    // With three options, 7 becomes 2 and -1 becomes 0. Without options the inner max keeps the
    // upper bound at 0, since clamp needs its bounds in order. So a value set before its options
    // ends up as 0.
    newValue = std::clamp(newValue, 0, std::max(0, options.Count() - 1));
    if (value == newValue) return false;
    value = newValue;
    ShowValue();
    return true;
}
void Dropdown::SetValue(int newValue) {
    if (Become(newValue)) OnChanged.Fire(value);
}
void Dropdown::SetSilently(int newValue) {
    Become(newValue);
}

void Dropdown::ShowValue() const {
    if (Caption) Caption->SetText(options.Has(value) ? options[value] : "");
}

// The entries are as high as the control itself.
void Dropdown::MakeTemplate() {
    RectTransform& own = *Object().Rectangle();
    Ref<RectTransform> box = RectTransform::Create("Template", &Object());
    box->Object().SetActive(false);
    // Hung by its upper edge on the control's lower one, so that the list grows downwards when
    // Show sets its height.
    box->SetAnchors({0, 0}, {1, 0});
    box->SetPivot({0.5f, 1});
    box->SetSizeOverAnchors({0, own.Height()});
    box->Object().AddComponent<Image>()->SetSpriteName("Panel_Inner");
    Ref<RectTransform> entry = RectTransform::Create("Item", &box->Object());
    entry->SetAnchors({0, 1}, {1, 1});
    entry->SetPivot({0.5f, 1});
    entry->SetSizeOverAnchors({0, own.Height()});
    entry->Object().AddComponent<Image>()->SetSpriteName("Panel_Row");
    Ref<RectTransform> label = RectTransform::Create("Label", &entry->Object());
    label->Stretch({.Left = 12, .Right = 12});
    auto text = label->Object().AddComponent<Text>();
    if (Caption) text->SetStyle(Caption->Style());
    text->TakesTouches = false;
    listTemplate = &box->Object();
}

// The list opens upwards if there is no room below, unless it has only one row.
void Dropdown::KeepOnScreen(float height) {
    RectTransform& place = *list->Rectangle();
    const float scale = place.Object().LossyScale().Y, own = Object().Rectangle()->Height();
    // If the control's lower edge is at 300, 12 rows of 40 would end at -180. The list then moves
    // up by 480 + 40, so that it ends at 340, the control's upper edge.
    const float lowest = place.WorldCorners()[1].Y - height * scale;
    if (lowest < 0 && height > own) list->SetPosition(list->Position() + Vector3{0, (height + own) * scale, 0});
}

static void ShowOption(const std::string& option, SceneObject& row, bool isChosen) {
    if (auto label = row.GetComponentInChildren<Text>(true)) label->SetText(option);
    // Later rows are copies of the first, which may already look chosen. So the check accepts both
    // sprites, and a row with another picture keeps it.
    if (const auto ground = row.GetComponent<Image>(); ground && ground->SpriteName().starts_with("Panel_Row"))
        ground->SetSpriteName(isChosen ? "Panel_RowSelected" : "Panel_Row");
}

void Dropdown::MakeCover(SceneObject& screen) {
    Ref<RectTransform> cover = RectTransform::Create("Blocker", &screen);
    blocker = &cover->Object();
    cover->Stretch();
    blocker->AddComponent<Image>()->SetColor(Color::Clear);
    blocker->AddComponent<Button>()->OnClick.Add([self = Ref<Dropdown>(this)] {
        if (self) self->Hide();
    });
}

// Counts those between the control and the farther end of the screen.
int Dropdown::RowsThatFit(SceneObject& screen, float height) {
    const auto own = Object().Rectangle()->WorldCorners();
    const float below = own[0].Y, above = screen.Rectangle()->WorldCorners()[1].Y - own[1].Y;
    const float each = std::max(height * Object().LossyScale().Y, 1.f);
    // The larger side counts, since the list can open either way: with 300 below, 500 above and
    // rows of 40, 12 fit. It must be at least 1, because MakeRows divides by it.
    return std::max(TruncateToInt<int>(std::max(below, above) / each), 1);
}

float Dropdown::MakeRows(const Ref<SceneObject>& entry, int inColumn) {
    const Vector2 first = entry->Rectangle()->AnchoredPosition();
    const float pitch = entry->Rectangle()->Height(), width = entry->Rectangle()->Width();
    for (int i = 0; i < options.Count(); ++i) {
        Ref<SceneObject> row = i == 0 ? entry : SceneObject::Copy(entry, entry->Parent());
        row->SetName("Item " + std::to_string(i) + ": " + options[i]);
        row->SetActive(true);
        const auto column = static_cast<float>(i / inColumn), line = static_cast<float>(i % inColumn);
        row->Rectangle()->SetAnchoredPosition({first.X + width * column, first.Y - pitch * line});
        ShowOption(options[i], *row, i == value);
        auto button = row->GetComponent<Button>();
        if (!button) button = row->AddComponent<Button>();
        // A copied row may bring along the handler of the first one, which chooses option 0.
        button->OnClick.Clear();
        button->OnClick.Add([self = Ref<Dropdown>(this), i] {
            if (!self) return;
            // The value comes first, so OnChanged is raised while the list is still open. The list
            // also closes if this option was chosen already.
            self->SetValue(i);
            self->Hide();
        });
    }
    return pitch * static_cast<float>(std::min(options.Count(), inColumn));
}

void Dropdown::Show() {
    if (IsOpen() || options.Empty() || !IsUsable()) return;
    if (!listTemplate) MakeTemplate();
    const Ref<Canvas> own = Canvas::Of(Object());
    if (!own) return;
    SceneObject& screen = own->Topmost().Object();
    MakeCover(screen); // the cover is in front of everything, and the list in front of the cover

    // Copied beside the template to get its place below the control, which SetParent then keeps on
    // the canvas.
    list = SceneObject::Copy(listTemplate, listTemplate->Parent());
    list->SetName("Dropdown List");
    const Ref<SceneObject> entry = list->Child(0);
    const float height = MakeRows(entry, RowsThatFit(screen, entry->Rectangle()->Height()));
    list->Rectangle()->SetHeight(height);
    opened = this;
    list->SetActive(true);
    list->SetParent(&screen, Keep::World);
    KeepOnScreen(height);
    OnListMade.Fire(list);
}

bool Dropdown::HideOpen() {
    // Hide leaves this reference as it is, so IsOpen has to decide.
    if (!opened || !opened->IsOpen()) return false;
    opened->Hide();
    return true;
}
void Dropdown::Hide() {
    if (!list && !blocker) return;
    // Both members are null before the first part goes, so a Hide that is called meanwhile returns
    // at once.
    for (const Ref<SceneObject>& part : {std::exchange(list, nullptr), std::exchange(blocker, nullptr)}) {
        if (!part) continue;
        part->SetActive(false);
        SceneObject::Destroy(part);
    }
    OnListClosed.Fire();
}

void Dropdown::OnPointerClick(PointerData& pointer) {
    if (pointer.Button == PointerButton::Left) Show();
}
void Dropdown::Created() {
    ShowValue();
}
void Dropdown::Disabled() {
    Control::Disabled();
    // The list and the cover hang on the topmost canvas, not on the control, so they wouldn't
    // vanish with it.
    Hide();
}
void Dropdown::CopiedFrom(const Component& original, const CopyMap& copies) {
    Control::CopiedFrom(original, copies);
    const auto& from = static_cast<const Dropdown&>(original);
    options = from.options;
    value = from.value;
    OnChanged.CopyBound(from.OnChanged, copies);
    OnListMade.CopyBound(from.OnListMade, copies);
    OnListClosed.CopyBound(from.OnListClosed, copies);
}
