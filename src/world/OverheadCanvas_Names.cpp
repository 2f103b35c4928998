// Where plates are on the screen, which NamePlaces has to know, and how they go to the places that it has found.
// All boxes here are in pixels of the screen. What lies on a plate is in units of its canvas. Plates hang in the world,
// so their heights are in its units: see OverheadCanvas::Hanging.
#include "world/OverheadCanvas.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/world/FieldThing.h"
#include "engine/world/Shown.h"
#include "world/Character.h"

// --- Over the head

// Where a plate hangs, as the camera sees it now. Computed once for each frame, since there are hundreds of plates.
struct OverheadCanvas::Spot {
    OverheadCanvas& Plate;
    const Canvas::WorldView& PlaceOf;   // gives a point of the world its place on the screen
    Vector3 At;                         // the plate's place in the world
    std::optional<Canvas::Place> Place; // none out of view
    std::optional<Canvas::Place> Feet;  // on the screen, of the plate's owner

    float Unit = 0;           // pixels for one unit of the canvas; 0 out of view (StayLegible)
    std::optional<float> Top; // of the drawn figure, in pixels of the screen (FindHead)
    struct OverHead {         // its name, without other names in the way
        Rect Box;
        float UnraisedY;       // where its lower edge is if the plate hangs at Standing
        float PixelsPerHeight; // see below
        float ToMiddle;        // pixels from the plate to the middle of the figure below it
    };
    std::optional<OverHead> Name; // none if it has no name, or is out of view (FindName)

    Spot(OverheadCanvas& plate, const Canvas::WorldView& world)
        : Plate(plate), PlaceOf(world), At(plate.Object().Position()), Place(world(At)) {
        if (plate.owner && plate.owner->bottomPos) Feet = world(plate.owner->bottomPos->Position());
    }
    // The middle of the figure below the plate; for things, the given x. Figures are drawn upright, while high points
    // of the world lean towards the edges of the picture.
    float MiddleOver(float x) const { return Feet ? Feet->Point.X : x; }
    // How many pixels the plate goes up if it hangs one unit higher in the world, which is seen from above. `raised`:
    // by how many units it has been raised. None if it is out of view.
    std::optional<float> PixelsPerHeight(float raised) const {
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

float OverheadCanvas::UnitAt(const Canvas::Place& place) const {
    return place.PixelsPerUnit * Scale * growth;
}
void OverheadCanvas::StayLegible(Spot& spot) {
    // Least: the letters' height as a part of the screen's.
    constexpr float Least = 0.0214f, Most = 4, Step = 0.04f;
    if (!spot.Place) return;
    if (nameLabel && spot.Place->PixelsPerUnit > 0) {
        const float letters = nameLabel->FontSize() * Scale * spot.Place->PixelsPerUnit;
        const float wanted = std::clamp(Least * Input::ScreenSize().Y / letters, 1.f, Most);
        if (std::abs(wanted - growth) >= Step) {
            growth = wanted;
            Object().SetLocalScale(Vector3::One * (Scale * growth));
        }
    }
    spot.Unit = UnitAt(*spot.Place);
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
    const auto place = spot.PlaceOf(spot.At - Vector3{0, hangs.Raised, 0});
    if (!place) return {};
    for (const Ref<SceneObject>& bar : bars)
        if (bar && bar->ActiveInHierarchy()) width = std::max(width, bar->Rectangle()->Width());
    const float unit = UnitAt(*place), from = hasBars ? lowestBar : lowestName;
    return Rect{spot.MiddleOver(place->Point.X) - width * unit / 2, place->Point.Y + from * unit, width * unit,
                (lowestName - from + LineHeight * static_cast<float>(lines)) * unit};
}
// The face of the plate's owner, in the middle below the name.
std::optional<Rect> OverheadCanvas::FaceBox(const Spot& spot) const {
    constexpr float Width = 0.6f, Hat = 0.1f, Chin = 0.75f; // in world units, the last two below the top of the head
    if (!owner || owner->deadOrAlive == DeadOrAlive::DEAD) return {};
    const auto place = spot.PlaceOf(spot.At - Vector3{0, hangs.Raised + hangs.Standing, 0});
    if (!place) return {};
    const float unit = place->PixelsPerUnit;
    return Rect{spot.MiddleOver(place->Point.X) - Width / 2 * unit, place->Point.Y + (hangs.Head - Chin) * unit,
                Width * unit, (Chin - Hat) * unit};
}
std::optional<Rect> OverheadCanvas::WholeBox(const Spot& spot) const {
    constexpr float Person = 0.45f, Monster = 0.7f; // how broad they are, as parts of their height
    if (!spot.Place || !spot.Feet) return {};
    const Vector2 feet = spot.Feet->Point;
    const auto& name = spot.Name;
    const float top = name ? name->Box.Y + name->Box.Height : spot.Top.value_or(spot.Place->Point.Y);
    const float height = std::max(top - feet.Y, 0.f);
    const float width = std::max(name ? name->Box.Width : 0.f, height * (body ? Monster : Person));
    return Rect{feet.X - width / 2, feet.Y, width, height};
}
void OverheadCanvas::FindHead(Spot& spot) {
    if (!body) {
        hangs.Head = 0;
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
        hangs.Head = above;
    else if (above < -Air) // its top is far below that of the body
        hangs.Head = above + Air;
    else
        hangs.Head = 0;
    spot.Top = feet->Point.Y + figure->DrawnHeight;
}
// The name of a fallen player stays with the body.
void OverheadCanvas::LieDown(const Spot& spot) {
    constexpr float Lying = 0.5f; // in world units
    const auto top = spot.Feet ? spot.PlaceOf(Object().Parent()->Position()) : std::nullopt;
    if (top) hangs.Head = std::min((spot.Feet->Point.Y - top->Point.Y) / top->PixelsPerUnit + Lying, 0.f);
}
void OverheadCanvas::FindName(Spot& spot) const {
    const std::optional<Rect> box = NameBox(spot);
    const std::optional<float> perHeight = box ? spot.PixelsPerHeight(hangs.Raised) : std::nullopt;
    if (!perHeight) return;
    spot.Name = Spot::OverHead{.Box = *box,
                               .UnraisedY = box->Y,
                               .PixelsPerHeight = *perHeight,
                               .ToMiddle = spot.MiddleOver(spot.Place->Point.X) - spot.Place->Point.X};
    // Townspeople wear hats of all heights, and their names keep the same gap over what is drawn.
    constexpr float Gap = 12; // in units of the canvas
    if (spot.Top && HasTrade() && !HasBars())
        spot.Name->Box.Y = *spot.Top + Gap * spot.Unit;
    else
        spot.Name->Box.Y += hangs.Head * spot.Place->PixelsPerUnit;
    // The head of a tall foe farther up can be out of view. His name and his bar then lie over his body.
    constexpr float UpperPanels = 0.1f; // the part of the screen with the bar of bosses
    const Vector2 screen = Input::ScreenSize();
    const bool standsInView = spot.Feet && spot.Feet->Point.Y > 0 && spot.Feet->Point.Y < screen.Y;
    if (standsInView && Fights())
        spot.Name->Box.Y = std::min(spot.Name->Box.Y, screen.Y * (1 - UpperPanels) - spot.Name->Box.Height);
}

// --- Among the others

void OverheadCanvas::LateStep() {
    if (Shown<OverheadCanvas>::All().front() == this) SpreadNames();
}
void OverheadCanvas::SpreadNames() {
    std::vector<Spot> spots;
    std::vector<NamePlaces::Owner> boxes;
    const Canvas::WorldView world = Canvas::ViewOfWorld();
    for (OverheadCanvas* plate : Shown<OverheadCanvas>::All()) {
        Spot& spot = spots.emplace_back(*plate, world);
        plate->StayLegible(spot);
        plate->FindHead(spot);
        plate->FindName(spot);
        boxes.push_back(plate->BoxesOf(spot));
    }
    const std::vector<NamePlaces::Owner>& placed = NamePlaces::Spread(std::move(boxes));
    for (size_t i = 0; i < spots.size(); ++i) {
        const Spot& spot = spots[i];
        spot.Plate.Hang(spot, placed[i]);
        if (spot.Unit > 0) spot.Plate.HangBubble(spot.Unit, placed[i]);
    }
}
bool OverheadCanvas::IsNameGone() const {
    // An item grows while it falls, and shows its name only on the ground.
    if (!owner) return Object().LossyScale().X < Scale * growth * 0.98f;
    // Bodies of monsters are soon gone, and the player knows that he is dead.
    return owner->deadOrAlive == DeadOrAlive::DEAD && (body || IsOwn());
}
NamePlaces::Owner OverheadCanvas::BoxesOf(const Spot& spot) const {
    using enum NamePlaces::Kind;
    NamePlaces::Owner boxes{.Is = IsOwn() ? Own : !owner ? Thing : Person, .Face = FaceBox(spot), .Step = hangs.Step};
    if (Fights()) boxes.Fight = WholeBox(spot);
    if (!spot.Name) return boxes;
    boxes.Name = spot.Name->Box;
    boxes.HasBars = HasBars();
    boxes.IsGone = IsNameGone();
    if (crown && crown->ActiveInHierarchy()) boxes.Crown = crown->Rectangle()->Height() * spot.Unit;
    return boxes;
}

void OverheadCanvas::Hang(const Spot& spot, const NamePlaces::Owner& placed) {
    if (!spot.Name) {
        SetVisible(true);
        Raise(hangs.Head);
        return MoveAside(0, 0);
    }
    hangs.Step = placed.Step;
    SetVisible(!placed.IsGone);
    const float up = placed.Name->Y - spot.Name->UnraisedY, sideways = placed.Name->X - spot.Name->Box.X; // in pixels
    Raise(up / spot.Name->PixelsPerHeight);
    MoveAside(sideways / spot.Unit, spot.Name->ToMiddle / spot.Unit);
}
