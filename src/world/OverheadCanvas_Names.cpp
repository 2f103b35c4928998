// Names of people and things find their places on the screen: each over its owner's head if it can, or a little aside.
#include "world/OverheadCanvas.h"

#include "engine/Clock.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/FreeRoom.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/ui/WindowsInSight.h"
#include "engine/world/FieldThing.h"
#include "engine/world/Shown.h"
#include "world/Character.h"
#include "world/control/Fighting.h"

// --- What is on the screen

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
const std::vector<Rect>& OverheadCanvas::BoxesOfScreen() {
    return SeenOverField().Boxes;
}
bool OverheadCanvas::IsCovered(const Rect& box) {
    constexpr float Touch = 0.004f, Beside = 0.008f; // as parts of the screen's height
    const float edge = Input::ScreenSize().Y * Touch, gap = Input::ScreenSize().Y * Beside;
    const Rect near{box.X - gap, box.Y + edge, box.Width + 2 * gap, box.Height - 2 * edge};
    return SeenOverField().IsDimmed ||
           std::ranges::any_of(BoxesOfScreen(), [&](const Rect& part) { return part.Overlaps(near); });
}
// How much of a box isn't covered, from 0 to 1, measured at points that are spread evenly over it.
static float PartInSight(const Rect& box, const std::vector<Rect>& over) {
    constexpr int Columns = 12, Rows = 3;
    int seen = 0;
    for (int row = 0; row < Rows; ++row)
        for (int column = 0; column < Columns; ++column) {
            const Vector2 point{box.X + box.Width * (static_cast<float>(column) + 0.5f) / Columns,
                                box.Y + box.Height * (static_cast<float>(row) + 0.5f) / Rows};
            seen += std::ranges::none_of(over, [&](const Rect& part) { return part.Contains(point); });
        }
    return static_cast<float>(seen) / (Columns * Rows);
}
// A name must be readable almost as a whole. If it has a bar, half of it is enough to show who is fought, and how well.
bool OverheadCanvas::IsOutOfSight(const Rect& box, float lineHeight, bool mayBeCut) const {
    const bool hasBars = HasBars();
    const float leastSeen = hasBars ? 0.5f : 0.95f;
    const float edge = lineHeight * 0.2f;
    const Rect alone{box.X - edge, box.Y, box.Width + 2 * edge, std::min(box.Height, lineHeight)};
    const Rect& name = hasBars ? box : alone;
    static std::vector<Rect> over; // static, since this runs for each name in each frame
    over.clear();
    for (const Rect& part : BoxesOfScreen())
        if (part.Overlaps(name)) over.push_back(part);
    if (over.empty()) return false;
    return !mayBeCut || PartInSight(name, over) < leastSeen;
}

static std::vector<Rect> shownPlates;

struct Face {
    const OverheadCanvas* Plate; // only for comparing, since the plate may be gone
    Rect Box;
    bool IsOwn = false, IsNamed = false;
};
static std::vector<Face> shownFaces; // also of characters without a shown name

std::optional<Rect> OverheadCanvas::PlateUnder(const Rect& box) {
    if (Shown<OverheadCanvas>::All().empty()) return {}; // those in the lists have gone
    for (const Rect& plate : shownPlates)
        if (box.Overlaps(plate)) return plate;
    for (const Face& face : shownFaces) // the player must be able to find himself in a fight
        if (face.IsOwn && box.Overlaps(face.Box)) return face.Box;
    return {};
}

struct Fighter {
    const OverheadCanvas* Plate; // only for comparing
    Rect Box;
};
static std::vector<Fighter> fighters;

bool OverheadCanvas::IsFightAt(const Rect& box) {
    if (Shown<OverheadCanvas>::All().empty()) return false; // those in the list have gone
    return std::ranges::any_of(fighters, [&](const Fighter& each) { return each.Box.Overlaps(box); });
}
std::vector<Rect> OverheadCanvas::OtherFighters() const {
    std::vector<Rect> boxes;
    for (const Fighter& each : fighters)
        if (each.Plate != this) boxes.push_back(each.Box);
    return boxes;
}

static bool CoversFace(const OverheadCanvas& plate, const Rect& box) {
    return std::ranges::any_of(shownFaces,
                               [&](const Face& face) { return face.Plate != &plate && face.Box.Overlaps(box); });
}
// Whether somebody at nearly the same place already shows his name.
static bool IsHidden(const Face& face) {
    constexpr float Near = 0.35f, Taller = 0.7f; // parts of a face
    return std::ranges::any_of(shownFaces, [&](const Face& other) {
        const Vector2 way = other.Box.Center() - face.Box.Center();
        return other.IsNamed && other.Plate != face.Plate && std::abs(way.X) < Near * face.Box.Width &&
               std::abs(way.Y) < Taller * face.Box.Height;
    });
}

// --- Over the head

// Where a plate hangs, as the camera sees it now. Computed once for each frame, since there are hundreds of plates.
struct OverheadCanvas::Spot {
    const Canvas::WorldView& PlaceOf; // gives a point of the world its place on the screen
    Vector3 At;                       // the plate's place in the world
    std::optional<Canvas::Place> Place;
    std::optional<Canvas::Place> Feet; // on the screen, of the plate's owner
    std::optional<float> Top;          // of the drawn figure, in pixels of the screen; FindHead finds it

    Spot(const OverheadCanvas& plate, const Canvas::WorldView& world)
        : PlaceOf(world), At(plate.Object().Position()), Place(world(At)) {
        if (plate.owner && plate.owner->bottomPos) Feet = world(plate.owner->bottomPos->Position());
    }
    // The middle of the figure below the plate; for things, the given x. Figures are drawn upright, while high points
    // of the world lean towards the edges of the picture.
    float MiddleOver(float x) const { return Feet ? Feet->Point.X : x; }
    // Pixels for one unit of height in the world; `raised`: by how many units the plate was raised. None if it is out
    // of view.
    std::optional<float> Rise(float raised) const {
        constexpr float High = 0.5f, Least = 0.1f; // Least: as a part of the pixels for a unit of width
        const auto above = PlaceOf(At + Vector3::Up);
        if (!Place || !above) return {};
        float rise = above->Point.Y - Place->Point.Y;
        // Higher points are nearer to the camera, so for a high plate the whole way up is measured.
        const auto home = std::abs(raised) > High ? PlaceOf(At - Vector3::Up * raised) : std::nullopt;
        if (home) rise = (Place->Point.Y - home->Point.Y) / raised;
        return std::max(rise, Place->PixelsPerUnit * Least);
    }
};
struct OverheadCanvas::Name {
    OverheadCanvas* Plate = nullptr; // the plate with this name
    Rect Box;
    float Own;  // the lower edge at its usual place
    float Unit; // pixels for a unit of the canvas
    float Rise; // pixels for one unit of height in the world, which is seen from above
    float Lean; // pixels from the plate to the middle of the figure below it
    bool IsPlaced = false;

    Rect BoxAt(const Vector2& way) const { // moved aside by these parts of its size
        return {Box.X + way.X * Box.Width, Box.Y + way.Y * Box.Height, Box.Width, Box.Height};
    }
};
static Rect Widened(const Rect& box, float by) {
    return {box.X - by, box.Y - by, box.Width + 2 * by, box.Height + 2 * by};
}

void OverheadCanvas::StayLegible(const Spot& spot) {
    // Least: the letters' height as a part of the screen's.
    constexpr float Least = 0.0214f, Most = 4, Step = 0.04f;
    if (!nameLabel || !spot.Place || spot.Place->PixelsPerUnit <= 0) return;
    const float letters = nameLabel->FontSize() * Scale * spot.Place->PixelsPerUnit;
    const float wanted = std::clamp(Least * Input::ScreenSize().Y / letters, 1.f, Most);
    if (std::abs(wanted - growth) < Step) return;
    growth = wanted;
    Object().SetLocalScale(Vector3::One * (Scale * growth));
}
float OverheadCanvas::WidthBesideName() const {
    constexpr float Gap = 5; // the widest between them in the layouts
    float width = 0;
    for (const Ref<SceneObject>& mark : besideName)
        if (mark && mark->ActiveSelf()) width += mark->Rectangle()->Width() + Gap;
    return width;
}
std::optional<Rect> OverheadCanvas::NameBox(const Spot& spot) const {
    float width = 0;
    int lines = 0;
    for (const Ref<Text>& label : {nameLabel, titleLabel})
        if (label && !label->GetText().empty() && label->Object().ActiveInHierarchy()) {
            width = std::max(width, label->PreferredWidth() + (label == nameLabel ? WidthBesideName() : 0));
            ++lines;
        }
    const bool hasBars = HasBars();
    if (lines == 0 && !hasBars) return {};
    if (HasSideMark()) ++lines;
    const auto place = spot.PlaceOf(spot.At - Vector3{0, raised, 0});
    if (!place) return {};
    for (const Ref<SceneObject>& bar : bars)
        if (bar && bar->ActiveInHierarchy()) width = std::max(width, bar->Rectangle()->Width());
    const float unit = place->PixelsPerUnit * Scale * growth, from = hasBars ? lowestBar : lowestName;
    return Rect{spot.MiddleOver(place->Point.X) - width * unit / 2, place->Point.Y + from * unit, width * unit,
                (lowestName - from + LineHeight * static_cast<float>(lines)) * unit};
}
// The face of the plate's owner, in the middle below the name.
std::optional<Rect> OverheadCanvas::FaceBox(const Spot& spot) const {
    constexpr float Width = 0.6f, Hat = 0.1f, Chin = 0.75f; // in world units, the last two below the top of the head
    if (!owner || owner->deadOrAlive == DeadOrAlive::DEAD) return {};
    const auto place = spot.PlaceOf(spot.At - Vector3{0, raised + standing, 0});
    if (!place) return {};
    const float unit = place->PixelsPerUnit;
    return Rect{spot.MiddleOver(place->Point.X) - Width / 2 * unit, place->Point.Y + (head - Chin) * unit, Width * unit,
                (Chin - Hat) * unit};
}
std::optional<Rect> OverheadCanvas::WholeBox(const Spot& spot, const Name* name) const {
    constexpr float Person = 0.45f, Monster = 0.7f; // how broad they are, as parts of their height
    if (!spot.Place || !spot.Feet) return {};
    const Vector2 feet = spot.Feet->Point;
    const float top = name ? name->Box.Y + name->Box.Height : spot.Top.value_or(spot.Place->Point.Y);
    const float height = std::max(top - feet.Y, 0.f);
    const float width = std::max(name ? name->Box.Width : 0.f, height * (body ? Monster : Person));
    return Rect{feet.X - width / 2, feet.Y, width, height};
}
void OverheadCanvas::FindHead(Spot& spot) {
    if (!body) {
        head = 0;
        if (owner && owner->deadOrAlive == DeadOrAlive::DEAD) LieDown(spot);
        return;
    }
    if (!figure || !figure->Object().IsChildOf(*body)) figure = body->GetComponentInChildren<FieldThing>();
    if (!figure || figure->DrawnHeight <= 0) return;
    const auto feet = spot.PlaceOf(figure->Ground().Position()), top = spot.PlaceOf(Object().Parent()->Position());
    if (!feet || !top) return;
    constexpr float Hat = 0.2f; // this much reaches into the plate's margin
    constexpr float Air = 0.3f; // over low, broad figures
    const float above = (feet->Point.Y + figure->DrawnHeight - top->Point.Y) / top->PixelsPerUnit;
    if (above > Hat) // it is drawn taller than its body
        head = above;
    else if (above < -Air) // its top is far below that of the body
        head = above + Air;
    else
        head = 0;
    spot.Top = feet->Point.Y + figure->DrawnHeight;
}
// The name of a fallen player stays with the body.
void OverheadCanvas::LieDown(const Spot& spot) {
    constexpr float Lying = 0.5f; // in world units
    const auto top = spot.Feet ? spot.PlaceOf(Object().Parent()->Position()) : std::nullopt;
    if (top) head = std::min((spot.Feet->Point.Y - top->Point.Y) / top->PixelsPerUnit + Lying, 0.f);
}
std::optional<OverheadCanvas::Name> OverheadCanvas::NameOverHead(const Spot& spot) const {
    const std::optional<Rect> box = NameBox(spot);
    const std::optional<float> rise = box ? spot.Rise(raised) : std::nullopt;
    if (!rise) return {};
    const float unit = spot.Place->PixelsPerUnit;
    Name name{.Box = *box,
              .Own = box->Y,
              .Unit = unit * Scale * growth,
              .Rise = *rise,
              .Lean = spot.MiddleOver(spot.Place->Point.X) - spot.Place->Point.X};
    // Townspeople wear hats of all heights, and their names keep the same gap over what is drawn.
    constexpr float Gap = 12; // in units of the canvas
    if (spot.Top && HasTrade() && !HasBars())
        name.Box.Y = *spot.Top + Gap * name.Unit;
    else
        name.Box.Y += head * unit;
    return name;
}

// --- Among the others

void OverheadCanvas::LateStep() {
    if (Shown<OverheadCanvas>::All().front() == this) SpreadNames();
}
void OverheadCanvas::SpreadNames() {
    std::vector<Name> all;
    shownFaces.clear();
    fighters.clear();
    const Canvas::WorldView world = Canvas::ViewOfWorld();
    for (OverheadCanvas* plate : Shown<OverheadCanvas>::All()) {
        Spot spot(*plate, world);
        plate->StayLegible(spot);
        plate->FindHead(spot);
        if (const std::optional<Rect> face = plate->FaceBox(spot)) shownFaces.push_back({plate, *face, plate->IsOwn()});
        std::optional<Name> name = plate->NameOverHead(spot);
        const std::optional<Rect> whole =
            plate->Fights() ? plate->WholeBox(spot, name ? &*name : nullptr) : std::nullopt;
        if (whole) fighters.push_back({plate, *whole});
        if (name) {
            name->Plate = plate;
            all.push_back(*name);
        } else {
            plate->HangNameless(spot);
        }
    }
    std::vector<std::tuple<int, float, size_t>> order;
    for (size_t i = 0; i < all.size(); ++i) order.push_back({all[i].Plate->TurnOf(all[i]), all[i].Box.Y, i});
    std::ranges::sort(order);
    shownPlates.clear();
    for (const auto& [turn, height, i] : order) all[i].Plate->PutName(all[i], all);
    // In a fight the player must see whom he strikes, while what is said also stands in the chat.
    const bool mustSeeNames = GameMain::Instance && IsTradingBlows();
    const std::span<const Rect> names = mustSeeNames ? std::span<const Rect>(shownPlates) : std::span<const Rect>();
    for (const Name& name : all) name.Plate->HangBubble(name.Unit, true, names);
}
void OverheadCanvas::HangNameless(const Spot& spot) {
    SetVisible(true, true);
    Raise(head);
    MoveAside(0, 0);
    if (spot.Place) HangBubble(spot.Place->PixelsPerUnit * Scale * growth, false, {});
}
// The order in which names choose their place, the lowest first. Among equal ones it is the figure in front.
int OverheadCanvas::TurnOf(const Name& name) const {
    enum { OwnName, CoversNobody, CoversSomebody, Thing };
    if (IsOwn()) return OwnName;
    if (!owner) return Thing;
    return CoversFace(*this, name.Box) ? CoversSomebody : CoversNobody;
}
void OverheadCanvas::PutName(Name& name, const std::vector<Name>& all) {
    const Rect from = name.Box;
    // An item grows while it falls, and shows its name only on the ground.
    const bool isSmall = !owner && Object().LossyScale().X < Scale * growth * 0.98f;
    // Bodies of monsters are soon gone, and the player knows that he is dead.
    const bool isGone = owner && owner->deadOrAlive == DeadOrAlive::DEAD && (body || IsOwn());
    const bool isThere = !isSmall && !isGone;
    name.IsPlaced = isThere && FindPlace(name, all);
    SetVisible(isThere, name.IsPlaced);
    if (name.IsPlaced) {
        shownPlates.push_back(name.Box);
        for (const Ref<SceneObject>& sign : signs)
            if (sign && sign->ActiveInHierarchy()) shownPlates.back().Height += sign->Rectangle()->Height() * name.Unit;
        const auto face = std::ranges::find(shownFaces, this, &Face::Plate);
        if (face != shownFaces.end()) face->IsNamed = true;
        ShowTitle(name.Box, name.Unit);
    }
    Raise((name.Box.Y - name.Own) / name.Rise);
    MoveAside((name.Box.X - from.X) / name.Unit, name.Lean / name.Unit);
}

// Ways from the usual place, in parts of the name's width and height, the nearest first. Further away the name would
// seem to be somebody else's.
static constexpr Vector2 AroundHead[] = {{0, 0},       {0.15f, 0},    {-0.15f, 0}, {0.3f, 0},     {-0.3f, 0},
                                         {0.45f, 0},   {-0.45f, 0},   {0, 0.5f},   {0.15f, 0.5f}, {-0.15f, 0.5f},
                                         {0.3f, 0.5f}, {-0.3f, 0.5f}, {0, 1},      {0.3f, 1},     {-0.3f, 1}};
// Down towards the owner's face, which his own bars may touch.
static constexpr Vector2 TowardsFace[] = {{0, -0.3f}, {0.15f, -0.3f}, {-0.15f, -0.3f}};

bool OverheadCanvas::FindPlace(Name& name, const std::vector<Name>& all) {
    // The player's own name never moves, since he looks for himself below it.
    if (IsOwn()) return true;
    const auto face = std::ranges::find(shownFaces, this, &Face::Plate);
    if (face != shownFaces.end() && !HasBars() && IsHidden(*face)) return false;
    // Soldiers whom nobody fights have the same name as their comrades, so it isn't worth a place further away.
    if (!HasBars() && IsSoldier()) return GoesTo(name, std::span(AroundHead).first(1), Nothing, all);
    if (GoesTo(name, AroundHead, Nothing, all)) return true;
    if (!owner) return false; // of many items on the ground, only those with room show their names
    return (HasBars() && GoesTo(name, TowardsFace, Nothing, all)) || GoesTo(name, AroundHead, IsCut, all) ||
           GoesTo(name, AroundHead, IsCutAndHidesFaces, all);
}
bool OverheadCanvas::GoesTo(Name& name, std::span<const Vector2> ways, Cost most, const std::vector<Name>& all) {
    const auto way = std::ranges::find_if(ways, [&](const Vector2& each) { return IsFree(name, each, most, all); });
    if (way == ways.end()) return false;
    step = *way;
    name.Box = name.BoxAt(*way);
    return true;
}
bool OverheadCanvas::IsFree(const Name& name, const Vector2& way, Cost most, const std::vector<Name>& all) const {
    constexpr float Between = 0.006f; // the gap between two names, as a part of the screen's height
    constexpr float Back = 4;         // extra pixels for a new place, so that the name doesn't jump to and fro
    const Rect box = name.BoxAt(way), wide = Widened(box, way == step ? 0 : Back);
    const float gap = Input::ScreenSize().Y * Between;
    const Rect withGaps{wide.X, wide.Y - gap, wide.Width, wide.Height + 2 * gap};
    const bool isTaken = std::ranges::any_of(
        all, [&](const Name& other) { return &other != &name && other.IsPlaced && other.Box.Overlaps(withGaps); });
    if (isTaken || IsOutOfSight(box, LineHeight * name.Unit, most >= IsCut)) return false;
    return most == IsCutAndHidesFaces || !CoversFace(*this, wide);
}
