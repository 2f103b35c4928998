#include "world/NamePlaces.h"

#include "engine/Clock.h"
#include "engine/ui/FreeRoom.h"
#include "engine/ui/Input.h"
#include "engine/ui/WindowsInSight.h"

// --- What covers the field

// Whether this is a mark or a spark that passes the fight in the middle of the screen. Only titles and windows hide
// names there.
static bool GoesByInFight(const Rect& box) {
    const Vector2 screen = Input::ScreenSize();
    const Rect middle{screen.X * 0.35f, screen.Y * 0.2f, screen.X * 0.3f, screen.Y * 0.65f};
    if (!middle.Contains(box.Center())) return false;
    const bool isTitle = box.Width > screen.X * 0.2f && box.Width > 3 * box.Height;
    const bool isWindow = box.Width > screen.X * 0.25f && box.Height > screen.Y * 0.2f;
    return !isTitle && !isWindow;
}
namespace {
struct OverField { // what covers the field
    std::vector<Rect> Boxes;
    bool IsDimmed = false; // all of it, by a window
};
OverField LookOverField() {
    OverField seen{.Boxes = FreeRoom::BoxesOverField()};
    std::erase_if(seen.Boxes, GoesByInFight);
    seen.IsDimmed = WindowsInSight::IsScreenDimmed();
    return seen;
}
const OverField& SeenOverField() {
    constexpr double Pause = 0.1; // the screen seldom changes
    static OverField seen;
    static double nextLook = 0;
    const double now = Clock::ExactRealTime();
    const bool isFresh = now < nextLook && now >= nextLook - Pause; // a clock that was set back makes it old
    if (isFresh) return seen;
    nextLook = now + Pause;
    seen = LookOverField();
    return seen;
}
} // namespace
const std::vector<Rect>& NamePlaces::BoxesOfScreen() {
    return SeenOverField().Boxes;
}
bool NamePlaces::IsCovered(const Rect& box) {
    constexpr float Touch = 0.004f, Beside = 0.008f; // as parts of the screen's height
    const float edge = Input::ScreenSize().Y * Touch, gap = Input::ScreenSize().Y * Beside;
    const Rect near{box.X - gap, box.Y + edge, box.Width + 2 * gap, box.Height - 2 * edge};
    return SeenOverField().IsDimmed ||
           std::ranges::any_of(BoxesOfScreen(), [&](const Rect& part) { return part.Overlaps(near); });
}
// --- What was spread last

static std::vector<NamePlaces::Owner> namedOwners;

static Rect WithCrown(const NamePlaces::Owner& one) {
    return {one.Name->X, one.Name->Y, one.Name->Width, one.Name->Height + one.Crown};
}
std::vector<Rect> NamePlaces::Names() {
    std::vector<Rect> names;
    for (const Owner& one : namedOwners)
        if (one.IsPlaced) names.push_back(WithCrown(one));
    return names;
}
std::vector<Rect> NamePlaces::FightsBeside(const Owner& one) {
    std::vector<Rect> fights;
    for (const Owner& other : namedOwners)
        if (other.Fight && &other != &one) fights.push_back(*other.Fight);
    return fights;
}
std::optional<Rect> NamePlaces::PlateUnder(const Rect& box) {
    for (const Owner& one : namedOwners)
        if (one.IsPlaced && box.Overlaps(WithCrown(one))) return WithCrown(one);
    for (const Owner& one : namedOwners) // the player must be able to find himself in a fight
        if (one.Is == Kind::Own && one.Face && box.Overlaps(*one.Face)) return one.Face;
    return {};
}
bool NamePlaces::IsFightAt(const Rect& box) {
    return std::ranges::any_of(namedOwners, [&](const Owner& one) { return one.Fight && one.Fight->Overlaps(box); });
}

// --- Spreading the names

static bool CoversFace(const NamePlaces::Owner& one, const Rect& box) {
    return std::ranges::any_of(namedOwners, [&](const NamePlaces::Owner& other) {
        return &other != &one && other.Face && other.Face->Overlaps(box);
    });
}

const std::vector<NamePlaces::Owner>& NamePlaces::Spread(std::vector<Owner> seen) {
    namedOwners = std::move(seen);
    std::vector<std::tuple<int, float, size_t>> order;
    for (size_t i = 0; i < namedOwners.size(); ++i)
        if (const Owner& one = namedOwners[i]; one.Name) order.push_back({TurnOf(one), one.Name->Y, i});
    std::ranges::sort(order);
    for (const auto& [turn, height, i] : order) {
        Owner& one = namedOwners[i];
        if (one.IsGone) continue;
        FindPlace(one);
        one.IsPlaced = true;
    }
    return namedOwners;
}
// The order in which names choose their place, the lowest first. Among equal ones it is the figure in front.
int NamePlaces::TurnOf(const Owner& one) {
    enum { OwnName, CoversNobody, CoversSomebody, OfThing };
    if (one.Is == Kind::Own) return OwnName;
    if (one.Is == Kind::Thing) return OfThing;
    return CoversFace(one, *one.Name) ? CoversSomebody : CoversNobody;
}

// Ways from the usual place, in parts of the name's width and height, the nearest first. Further away the name would
// seem to be somebody else's.
static constexpr Vector2 AroundHead[] = {{0, 0},       {0.15f, 0},    {-0.15f, 0}, {0.3f, 0},     {-0.3f, 0},
                                         {0.45f, 0},   {-0.45f, 0},   {0, 0.5f},   {0.15f, 0.5f}, {-0.15f, 0.5f},
                                         {0.3f, 0.5f}, {-0.3f, 0.5f}, {0, 1},      {0.3f, 1},     {-0.3f, 1}};
// Down towards the owner's face, which his own bars may touch.
static constexpr Vector2 TowardsFace[] = {{0, -0.3f}, {0.15f, -0.3f}, {-0.15f, -0.3f}};

void NamePlaces::FindPlace(Owner& one) {
    // The player's own name never moves, since he looks for himself below it.
    if (one.Is == Kind::Own) return;
    const bool isPlaced = GoesTo(one, AroundHead, FreeOf::All) ||
                          (one.HasBars && GoesTo(one, TowardsFace, FreeOf::All)) ||
                          GoesTo(one, AroundHead, FreeOf::Names);
    if (!isPlaced) one.Step = {}; // over the head, among the others
}
static Rect MovedBy(const Rect& name, const Vector2& way) { // way: in parts of its size
    return {name.X + way.X * name.Width, name.Y + way.Y * name.Height, name.Width, name.Height};
}
bool NamePlaces::GoesTo(Owner& one, std::span<const Vector2> ways, FreeOf what) {
    const auto way = std::ranges::find_if(ways, [&](const Vector2& each) { return IsFree(one, each, what); });
    if (way == ways.end()) return false;
    one.Step = *way;
    one.Name = MovedBy(*one.Name, *way);
    return true;
}
bool NamePlaces::IsFree(const Owner& one, const Vector2& way, FreeOf what) {
    constexpr float Between = 0.006f; // the gap between two names, as a part of the screen's height
    constexpr float Back = 4;         // extra pixels for a new place, so that the name doesn't jump to and fro
    const Rect box = MovedBy(*one.Name, way);
    const float by = way == one.Step ? 0 : Back, gap = Input::ScreenSize().Y * Between;
    const Rect wide{box.X - by, box.Y - by, box.Width + 2 * by, box.Height + 2 * by};
    const Rect withGaps{wide.X, wide.Y - gap, wide.Width, wide.Height + 2 * gap};
    const bool isTaken = std::ranges::any_of(namedOwners, [&](const Owner& other) {
        return &other != &one && other.IsPlaced && other.Name->Overlaps(withGaps);
    });
    if (isTaken || what == FreeOf::Names) return !isTaken;
    const bool isCut = std::ranges::any_of(BoxesOfScreen(), [&](const Rect& part) { return part.Overlaps(box); });
    return !isCut && !CoversFace(one, wide);
}
