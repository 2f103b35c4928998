/*
 * Brings the content of a scroll view to rest with one page in the middle of the view. Drags, the
 * wheel and the page methods choose a page; GlideTo puts it into current at once, and LateStep
 * then moves the content there over several frames, while SetPage jumps there through RestOn.
 * GoToPage, SetPage and LateStep call PlacePages first, so that positions fit the present size of
 * the view and number of pages.
 */
#include "engine/ui/PageScroller.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/ui/Ease.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/SizeFitter.h"

COMPONENT(PageScroller, ScrollView, FIELDS(Wraps), ACTIONS(NextPage, PreviousPage, GoToPage, SetPage))

PageScroller::PageScroller(Steps steps) : ScrollView(steps) {
    Vertical = false;
}

// Hidden children and those without a rectangle are left out, so a page's index can differ from
// its child index: with A, a hidden B and C, C is page 1.
std::vector<RectTransform*> PageScroller::Pages() const {
    std::vector<RectTransform*> pages;
    if (!Content) return pages;
    SceneObject& content = Content->Object();
    for (int i = 0; i < content.ChildCount(); ++i)
        if (Ref<SceneObject> child = content.Child(i); child->ActiveSelf() && child->Rectangle())
            pages.push_back(child->Rectangle());
    return pages;
}
int PageScroller::PageCount() const {
    return static_cast<int>(Pages().size());
}
Ref<SceneObject> PageScroller::Page(int index) const {
    const std::vector<RectTransform*> pages = Pages();
    const bool isThere = index >= 0 && index < static_cast<int>(pages.size());
    return isThere ? Ref<SceneObject>(&pages[static_cast<size_t>(index)]->Object()) : nullptr;
}
int PageScroller::IndexOf(const SceneObject& page) const {
    const std::vector<RectTransform*> pages = Pages();
    const auto found = std::ranges::find(pages, page.Rectangle());
    return found == pages.end() ? -1 : static_cast<int>(found - pages.begin());
}

void PageScroller::PlacePages() {
    if (!Content) return;
    const std::vector<RectTransform*> pages = Pages();
    const Placed now{ViewSize(), static_cast<int>(pages.size())};
    // Count starts at -1, so the first call gets past this even without pages.
    if (placed == now) return;
    placed = now;
    if (now.Count > 0) current = std::min(current, now.Count - 1); // the last pages may be gone
    const Vector2 view = now.View;
    const float count = static_cast<float>(now.Count);
    // The pages are placed here, so layouts on the content are switched off.
    if (auto group = Content->GetComponent<LayoutGroup>()) group->SetEnabled(false);
    if (auto fitter = Content->GetComponent<SizeFitter>()) fitter->SetEnabled(false);
    Content->SetAnchors({0, 1}, {0, 1});
    Content->SetPivot({0, 1});
    Content->SetMeasuredSize(Vertical ? Vector2{view.X, view.Y * count} : Vector2{view.X * count, view.Y});
    for (size_t i = 0; i < pages.size(); ++i) {
        // With a view 400 wide, page 2 begins at X = 800. Vertical pages go down, so their Y is
        // negative.
        float at = static_cast<float>(i);
        pages[i]->SetAnchors({0, 1}, {0, 1});
        pages[i]->SetPivot({0, 1});
        pages[i]->SetMeasuredSize(view);
        pages[i]->SetAnchoredPosition(Vertical ? Vector2{0, -at * view.Y} : Vector2{at * view.X, 0});
    }
    // A drag or glide isn't interrupted here; LateStep asks PlaceOf for the target each frame, so
    // a glide still ends at the right place.
    if (!IsMoving() && now.Count > 0) RestOn(current);
}

// The position of the content at which a page is in the middle of the view.
Vector2 PageScroller::PlaceOf(int page) const {
    // at() throws for an index out of range, so callers check it first.
    const RectTransform& wanted = *Pages().at(static_cast<size_t>(page));
    Rect area = wanted.Area(), view = View().Area();
    Vector2 middle = Vector2{area.X + area.Width / 2, area.Y + area.Height / 2} + wanted.Object().LocalPosition().XY();
    Vector2 target = Vector2{view.X + view.Width / 2, view.Y + view.Height / 2} - middle;
    // The shift is measured in local positions but added to the anchored one, so only the
    // difference counts. If the view runs from -200 to 200 and the content's local X is -200, page
    // 2 has its middle at 1000: the target is -1000 and the shift -800.
    Vector2 place = Content->AnchoredPosition(), shift = target - Content->Object().LocalPosition().XY();
    if (Vertical)
        place.Y += shift.Y;
    else
        place.X += shift.X;
    return place;
}

int PageScroller::NearestPage() const {
    int nearest = 0;
    float least = std::numeric_limits<float>::max();
    for (int i = 0; i < PageCount(); ++i) {
        float away = Vector2::Distance(PlaceOf(i), Content->AnchoredPosition());
        // On a tie the lower page wins; without pages the result is 0.
        if (away < least) {
            least = away;
            nearest = i;
        }
    }
    return nearest;
}

void PageScroller::NextPage() {
    GoToPage(Wraps && current + 1 >= PageCount() ? 0 : current + 1);
}
void PageScroller::PreviousPage() {
    GoToPage(Wraps && current == 0 ? PageCount() - 1 : current - 1);
}
void PageScroller::GoToPage(int page) {
    PlacePages();
    const bool wasMoving = IsMoving();
    // The current page is accepted during a movement, so that a drag can be sent back to it.
    if (page < 0 || page >= PageCount() || (page == current && !wasMoving)) return;
    if (!wasMoving) OnChangeStarted.Fire();
    GlideTo(page);
}
void PageScroller::GlideTo(int page) {
    // Set even if the page stays the same, because the content must still return after a short
    // drag, and OnChangeEnded follows.
    glide = Glide{Content->AnchoredPosition()};
    if (current == page) return;
    current = page;
    OnPageChanged.Fire(page);
}
void PageScroller::SetPage(int page) {
    PlacePages();
    if (page >= 0 && page < PageCount()) RestOn(page);
}
void PageScroller::RestOn(int page) {
    glide.reset();
    current = page;
    StopMovement();
    Content->SetAnchoredPosition(PlaceOf(page));
}

void PageScroller::OnBeginDrag(PointerData& pointer) {
    // Read before the base class handles the drag, which can change IsDragged(). Catching a
    // gliding page thus continues the same change, without a second OnChangeStarted.
    const bool wasMoving = IsMoving();
    ScrollView::OnBeginDrag(pointer);
    if (!IsDragged()) return;
    glide.reset();
    if (!wasMoving) OnChangeStarted.Fire();
}
void PageScroller::OnEndDrag(PointerData& pointer) {
    const bool wasDragged = IsDragged();
    ScrollView::OnEndDrag(pointer);
    if (!wasDragged || IsDragged() || PageCount() == 0) return;
    constexpr float Flick = 600; // units a second; a drag that ends faster turns the page, even if it was short
    float speed = Vertical ? Velocity().Y : -Velocity().X;
    int page = NearestPage();
    // A flick counts only while the nearest page is still the current one. From page 1, a quick
    // short drag leads to page 2, but one that has already brought page 2 nearest doesn't skip to
    // 3.
    if (std::abs(speed) > Flick && page == current) page += speed > 0 ? 1 : -1;
    StopMovement();
    GlideTo(std::clamp(page, 0, PageCount() - 1));
}
void PageScroller::OnScroll(PointerData& pointer) {
    float notches = pointer.Scroll.Y != 0 ? pointer.Scroll.Y : -pointer.Scroll.X;
    if (notches > 0) PreviousPage();
    if (notches < 0) NextPage();
}

void PageScroller::LateStep() {
    constexpr float GlideTime = 0.3f; // seconds
    PlacePages();
    bool ended = false;
    if (glide && current < PageCount()) {
        glide->Seconds += Clock::UnscaledFrameTime();
        float part = std::min(glide->Seconds / GlideTime, 1.f);
        StopMovement();
        Content->SetAnchoredPosition(Vector2::Lerp(glide->From, PlaceOf(current), Eased(Ease::OutCubic, part)));
        ended = part >= 1;
    }
    ScrollView::LateStep();
    // The glide is cleared before the event, so a handler sees IsMoving() as false and can start
    // another movement.
    if (!ended) return;
    glide.reset();
    OnChangeEnded.Fire(current);
}

// If it is hidden during a movement, it goes to its page at once.
void PageScroller::Disabled() {
    const bool wasMoving = IsMoving();
    ScrollView::Disabled();
    if (wasMoving) SetPage(current);
}
void PageScroller::CopiedFrom(const Component& original, const CopyMap& copies) {
    ScrollView::CopiedFrom(original, copies);
    const auto& from = static_cast<const PageScroller&>(original);
    current = from.current;
    OnChangeStarted.CopyBound(from.OnChangeStarted, copies);
    OnPageChanged.CopyBound(from.OnPageChanged, copies);
    OnChangeEnded.CopyBound(from.OnChangeEnded, copies);
}
