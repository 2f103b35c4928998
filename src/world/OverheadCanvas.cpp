#include "world/OverheadCanvas.h"

#include "engine/Clock.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/FreeRoom.h"
#include "engine/ui/HorizontalLayout.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/world/FieldThing.h"
#include "engine/world/Shown.h"
#include "world/HudManage.h"
#include "world/NPC.h"
#include "world/SpeechBubble.h"

COMPONENT(OverheadCanvas, Component, FIELDS(Height, Scale), ACTIONS())

void OverheadCanvas::Created() {
    GetComponent<Canvas>()->RenderMode = Canvas::Mode::World;
    group = GetComponent<CanvasGroup>();
    if (!group) group = Object().AddComponent<CanvasGroup>();
    RectTransform& area = *Object().GetComponent<RectTransform>();
    area.SetAnchor({0.5f, 0.5f});
    area.SetPivot({0.5f, 0});
    area.SetSize({460, 260});
    // Names take the room that they need, and what stands beside them follows.
    for (const Ref<HorizontalLayout>& line : Object().GetComponentsInChildren<HorizontalLayout>(true))
        line->SetControlsSize(true, true);
    // A bar hides nobody who stands behind it: touches go on into the field.
    for (const Ref<Image>& picture : Object().GetComponentsInChildren<Image>(true))
        picture->TakesTouches = picture->GetComponent<Button>() != nullptr;
    Object().SetLocalScale({Scale, Scale, Scale});
    Object().SetLocalPosition({0, 2 + Height, 0});
}

static bool areHidden = false;

void OverheadCanvas::HideAll(bool hide) {
    areHidden = hide;
    for (const OverheadCanvas* plate : Shown<OverheadCanvas>::All()) plate->GetComponent<Canvas>()->SetEnabled(!hide);
}
void OverheadCanvas::Enabled() {
    Shown<OverheadCanvas>::Add(this);
    GetComponent<Canvas>()->SetEnabled(!areHidden);
}
void OverheadCanvas::Disabled() {
    Shown<OverheadCanvas>::Remove(this);
}

// What tells friend from foe stands alone over the head while there is no room for the name beside it.
static bool StaysUnnamed(const std::string& mark) {
    return mark == "AttackerMark" || mark == "SelfDefensemark" || mark == "PartyMark";
}

// Hanging on the head it follows who jumps, grows or mounts.
void OverheadCanvas::Started() {
    for (const char* name : {"Text_Name", "Text_Role", "Text_MyungHo"})
        if (const Ref<SceneObject> label = Object().FindBelow(name)) names.push_back(label->GetComponent<Text>());
    for (const char* name : {"HpMpContainer", "Slider_Hp"})
        if (const Ref<SceneObject> bar = Object().FindBelow(name)) bars.push_back(bar);
    const auto addLine = [this](const Ref<SceneObject>& part) {
        Ref<CanvasGroup> line = part->GetComponent<CanvasGroup>();
        if (!line) line = part->AddComponent<CanvasGroup>();
        if (std::ranges::find(lines, line) == lines.end()) lines.push_back(line);
    };
    const auto findLine = [&](Ref<SceneObject> part) {
        while (part && part->Parent().Get() != &Object()) part = part->Parent();
        if (!part) return;
        if (!part->FindBelow("AttackerMark")) return addLine(part);
        for (int i = 0; i < part->ChildCount(); ++i) {
            const Ref<SceneObject> beside = part->Child(i);
            if (StaysUnnamed(beside->Name())) continue;
            addLine(beside);
            if (!beside->GetComponent<LayoutElement>()) beside->AddComponent<LayoutElement>();
        }
    };
    for (const char* part : {"Text_Name", "Text_Role", "Text_MyungHo", "HpMpContainer", "Slider_Hp", "Slider_Mp"})
        findLine(Object().FindBelow(part));
    isNameSeen.reset(); // they haven't been told yet
    bubble = Object().GetComponentInChildren<SpeechBubble>(true);
    crown = Object().FindBelow("Image_Title");
    for (Ref<SceneObject> above = Object().Parent(); above; above = above->Parent()) {
        Ref<Character> character = above->GetComponent<Character>();
        if (!character) continue;
        owner = character;
        constexpr float TallHat = 0.22f; // only people wear one
        if (character.As<NPC>()) body = above;
        Object().SetParent(character->topPos, Keep::Local);
        standing = body ? Height : Height + TallHat;
        Object().SetLocalPosition({0, standing, 0});
        return;
    }
    isOfItem = true;
    standing = 0.7f; // it has no bars
    lowest = 0;
    Object().SetLocalPosition({0, standing, 0});
}

// --- Names

void OverheadCanvas::LateStep() {
    if (Shown<OverheadCanvas>::All().front() == this) SpreadNames();
}

bool OverheadCanvas::HasBars() const {
    return std::ranges::any_of(bars, [](const Ref<SceneObject>& bar) { return bar && bar->ActiveInHierarchy(); });
}
// Where a plate hangs, as the camera sees it now. Worked out once: there are hundreds of them in each frame.
struct OverheadCanvas::Spot {
    const Canvas::WorldView& PlaceOf; // on the screen
    Vector3 At;                       // in the world
    std::optional<Canvas::Place> Place;
    std::optional<Canvas::Place> Feet; // of its owner

    Spot(const OverheadCanvas& plate, const Canvas::WorldView& world)
        : PlaceOf(world), At(plate.Object().Position()), Place(world(At)) {
        if (plate.owner && plate.owner->bottomPos) Feet = world(plate.owner->bottomPos->Position());
    }
    // Figures are drawn upright, while what is high in the world leans towards the edges of the picture. This is the
    // middle of who stands below; x for things.
    float MiddleOver(float x) const { return Feet ? Feet->Point.X : x; }
};

std::optional<Rect> OverheadCanvas::NameBox(const Spot& spot) const {
    float width = 0;
    int lines = 0;
    for (const Ref<Text>& name : names)
        if (name && !name->GetText().empty() && name->Object().ActiveInHierarchy()) {
            width = std::max(width, name->PreferredWidth());
            ++lines;
        }
    const bool hasBars = HasBars();
    if (lines == 0 && !hasBars) return {};
    const auto place = spot.PlaceOf(spot.At - Vector3{0, raised, 0});
    if (!place) return {};
    const float unit = place->PixelsPerUnit * Scale * growth, from = hasBars ? lowestBar : lowest;
    if (hasBars) width = std::max(width, 112.f);
    return Rect{spot.MiddleOver(place->Point.X) - width * unit / 2, place->Point.Y + from * unit, width * unit,
                (lowest - from + LineHeight * static_cast<float>(lines)) * unit};
}

// Of who stands there. Names are centred over heads.
std::optional<Rect> OverheadCanvas::FaceBox(const Spot& spot) const {
    constexpr float Width = 0.6f, Hat = 0.1f, Chin = 0.75f; // in world units, the last two below the top of the head
    if (isOfItem || (owner && owner->deadOrAlive == DeadOrAlive::DEAD)) return {};
    const auto place = spot.PlaceOf(spot.At - Vector3{0, raised + standing, 0});
    if (!place) return {};
    const float unit = place->PixelsPerUnit;
    return Rect{spot.MiddleOver(place->Point.X) - Width / 2 * unit, place->Point.Y + (head - Chin) * unit, Width * unit,
                (Chin - Hat) * unit};
}

static bool isFieldDimmed = false;

const std::vector<Rect>& OverheadCanvas::BoxesOfScreen() {
    constexpr double Pause = 0.1; // the screen seldom changes
    static std::vector<Rect> boxes;
    static double nextLook = 0;
    if (const double now = Clock::ExactRealTime(); now >= nextLook || now < nextLook - Pause) {
        nextLook = now + Pause;
        const Ref<HudManage> numbers = GameMain::Instance ? Game()._HudManage : nullptr;
        boxes = FreeRoom::BoxesOverField(numbers ? &numbers->Object() : nullptr);
        isFieldDimmed = WindowsInSight([](const std::string&) { return false; }).Largest() >= 1;
        // In the middle is the fight. Only titles and windows hide names there, no marks and sparks that go by.
        const Vector2 screen = Input::ScreenSize();
        const Rect middle{screen.X * 0.35f, screen.Y * 0.2f, screen.X * 0.3f, screen.Y * 0.65f};
        std::erase_if(boxes, [&](const Rect& box) {
            const bool isTitle = box.Width > screen.X * 0.2f && box.Width > 3 * box.Height;
            const bool isWindow = box.Width > screen.X * 0.25f && box.Height > screen.Y * 0.2f;
            return middle.Contains(box.Center()) && !isTitle && !isWindow;
        });
    }
    return boxes;
}
bool OverheadCanvas::IsCovered(const Rect& box) {
    constexpr float Touch = 0.004f, Beside = 0.008f; // of the screen's height
    const float edge = Input::ScreenSize().Y * Touch, gap = Input::ScreenSize().Y * Beside;
    const Rect near{box.X - gap, box.Y + edge, box.Width + 2 * gap, box.Height - 2 * edge};
    return std::ranges::any_of(BoxesOfScreen(), [&](const Rect& part) { return part.Overlaps(near); }) || isFieldDimmed;
}
// A name that panels cut tells nothing; with a bar it still shows who is fought, and how well.
bool OverheadCanvas::IsOutOfSight(const Rect& box, float lineHeight, bool mayBeCut) const {
    constexpr int Columns = 12, Rows = 3;
    const bool hasBars = HasBars();
    const float leastSeen = hasBars ? 0.5f : 0.95f;
    const float edge = hasBars ? 0 : lineHeight * 0.2f;
    const Rect name{box.X - edge, box.Y, box.Width + 2 * edge, hasBars ? box.Height : std::min(box.Height, lineHeight)};
    static std::vector<Rect> over; // asked for each name in each frame
    over.clear();
    for (const Rect& box : BoxesOfScreen())
        if (box.Overlaps(name)) over.push_back(box);
    if (over.empty()) return false;
    if (!mayBeCut) return true;
    int seen = 0;
    for (int i = 0; i < Columns * Rows; ++i) {
        const Vector2 point{name.X + name.Width * (static_cast<float>(i % Columns) + 0.5f) / Columns,
                            name.Y + name.Height * (static_cast<float>(i / Columns) + 0.5f) / Rows};
        bool isCovered = false;
        for (const Rect& box : over) isCovered = isCovered || box.Contains(point);
        seen += !isCovered;
    }
    return static_cast<float>(seen) < leastSeen * Columns * Rows;
}

// What somebody says moves aside from panels, or isn't seen when it would have to leave his head.
void OverheadCanvas::KeepBubbleClear(float unit, float plateAside) {
    if (!bubble || !bubble->Object().ActiveInHierarchy()) return;
    RectTransform& area = *bubble->Object().Rectangle();
    const auto place = Canvas::PlaceInWorld(Object().Position());
    if (!place) return;
    const Vector2 size = area.Size() * unit, screen = Input::ScreenSize();
    constexpr float Face = 0.75f; // in world units; words without a speaker in view say nothing
    const Vector2 chin = place->Point - Vector2(0, Face * place->PixelsPerUnit);
    if (!Rect{0, 0, screen.X, screen.Y}.Contains(chin)) return bubble->Object().SetLocalScale(Vector3::Zero);
    const float bottom = place->Point.Y + area.AnchoredPosition().Y * unit, middle = place->Point.X + plateAside;
    const auto isFree = [&](float x) {
        const Rect words{x, bottom, size.X, size.Y};
        return x >= 0 && x + size.X <= screen.X &&
               std::ranges::none_of(BoxesOfScreen(), [&](const Rect& box) { return box.Overlaps(words); });
    };
    constexpr int Steps = 10;
    const float most = size.X * 0.3f; // part of it stays over the head
    std::optional<float> aside;
    for (int i = 0; i <= Steps && !aside; ++i)
        for (const float way : {most, -most})
            if (const float x = way * static_cast<float>(i) / Steps; !aside && isFree(middle - size.X / 2 + x))
                aside = x;
    bubble->Object().SetLocalScale(aside ? Vector3::One : Vector3::Zero);
    if (!aside) return;
    area.SetAnchoredPosition({*aside / unit, area.AnchoredPosition().Y});
    bubble->PointTo(-*aside / unit);
}

void OverheadCanvas::StayLegible(const Spot& spot) {
    constexpr float Least = 0.0214f, Font = 22, Most = 4, Step = 0.04f; // the first is a part of the screen's height
    if (!spot.Place || spot.Place->PixelsPerUnit <= 0) return;
    const float wanted =
        std::clamp(Least * Input::ScreenSize().Y / (Font * Scale * spot.Place->PixelsPerUnit), 1.f, Most);
    if (std::abs(wanted - growth) < Step) return;
    growth = wanted;
    Object().SetLocalScale(Vector3::One * (Scale * growth));
}

bool OverheadCanvas::HasTrade() const {
    return body && names.size() > 1 && names[1] && !names[1]->GetText().empty() &&
           names[1]->Object().ActiveInHierarchy();
}

void OverheadCanvas::FindHead(const Spot& spot) {
    drawnTop = 0;
    const bool isDead = owner && owner->deadOrAlive == DeadOrAlive::DEAD;
    if (!body) return LieDown(spot, isDead);
    if (!figure || !figure->Object().IsChildOf(*body)) figure = body->GetComponentInChildren<FieldThing>();
    if (!figure || figure->DrawnHeight <= 0) return;
    const auto feet = spot.PlaceOf(figure->Ground().Position()), top = spot.PlaceOf(Object().Parent()->Position());
    if (!feet || !top) return;
    constexpr float Hat = 0.2f,
                    Air = 0.3f; // the first reaches into the plate's margin; low, broad figures end far below
    const float above = (feet->Point.Y + figure->DrawnHeight - top->Point.Y) / top->PixelsPerUnit;
    head = above > Hat ? above : std::min(above + Air, 0.f);
    drawnTop = feet->Point.Y + figure->DrawnHeight;
}

// The name of a fallen player stays with the body.
void OverheadCanvas::LieDown(const Spot& spot, bool isDead) {
    constexpr float Lying = 0.5f; // in world units
    head = 0;
    const auto top = isDead && spot.Feet ? spot.PlaceOf(Object().Parent()->Position()) : std::nullopt;
    if (top) head = std::min((spot.Feet->Point.Y - top->Point.Y) / top->PixelsPerUnit + Lying, 0.f);
}

bool OverheadCanvas::IsOwn() const {
    return owner && owner->myType == CharacterType::YOU;
}

static std::vector<Rect> shownPlates;

struct OverheadCanvas::Name {
    OverheadCanvas* Plate;
    Rect Box;
    float Own;  // the lower edge where it would hang on the head
    float Unit; // pixels for one of the canvas
    float Rise; // pixels for one unit of height in the world, which is seen from above
    float Lean; // pixels from where it hangs to the middle of who stands below
    bool IsPlaced = false;
};

struct Face {
    const OverheadCanvas* Plate;
    Rect Box;
    bool IsNamed = false;
};
static std::vector<Face> shownFaces; // also of those whose names aren't shown

std::optional<Rect> OverheadCanvas::PlateUnder(const Rect& box) {
    for (const Rect& plate : shownPlates)
        if (box.Overlaps(plate)) return plate;
    for (const Face& face : shownFaces) // players look for themselves in a fight
        if (face.Plate->IsOwn() && box.Overlaps(face.Box)) return face.Box;
    return {};
}

static bool CoversFace(const OverheadCanvas& plate, const Rect& box) {
    return std::ranges::any_of(shownFaces,
                               [&](const Face& face) { return face.Plate != &plate && face.Box.Overlaps(box); });
}

// Of two on one spot only one is seen.
static bool IsHidden(const Face& face) {
    constexpr float Near = 0.35f, Taller = 0.7f; // parts of a face
    return std::ranges::any_of(shownFaces, [&](const Face& other) {
        const Vector2 way = other.Box.Center() - face.Box.Center();
        return other.IsNamed && other.Plate != face.Plate && std::abs(way.X) < Near * face.Box.Width &&
               std::abs(way.Y) < Taller * face.Box.Height;
    });
}

bool OverheadCanvas::FindPlace(Name& name, const std::vector<Name>& all) {
    // The player looks for himself below his own name.
    if (IsOwn()) return true;
    const auto face = std::ranges::find(shownFaces, this, &Face::Plate);
    if (face != shownFaces.end() && !HasBars() && IsHidden(*face)) return false;
    constexpr float Between = 0.006f; // lines of two names, in parts of the screen's height
    constexpr float Back = 4;         // pixels: it doesn't go to and fro
    const float gap = Input::ScreenSize().Y * Between;
    const auto boxAt = [own = name.Box](const Vector2& way) {
        return Rect{own.X + way.X * own.Width, own.Y + way.Y * own.Height, own.Width, own.Height};
    };
    const auto isFree = [&](const Vector2& way, bool mayBeCut, bool mayHideFaces) {
        const float edge = way == step ? 0 : Back;
        const Rect box = boxAt(way), wide{box.X - edge, box.Y - edge, box.Width + 2 * edge, box.Height + 2 * edge},
                   around{wide.X, wide.Y - gap, wide.Width, wide.Height + 2 * gap};
        const bool isTaken = std::ranges::any_of(
            all, [&](const Name& other) { return &other != &name && other.IsPlaced && other.Box.Overlaps(around); });
        return !isTaken && !IsOutOfSight(box, LineHeight * name.Unit, mayBeCut) &&
               (mayHideFaces || !CoversFace(*this, wide));
    };
    // In parts of its width and height, the nearest first. Further away it would be another's.
    static constexpr Vector2 steps[] = {{0, 0},       {0.15f, 0},    {-0.15f, 0}, {0.3f, 0},     {-0.3f, 0},
                                        {0.45f, 0},   {-0.45f, 0},   {0, 0.5f},   {0.15f, 0.5f}, {-0.15f, 0.5f},
                                        {0.3f, 0.5f}, {-0.3f, 0.5f}, {0, 1},      {0.3f, 1},     {-0.3f, 1}};
    // Towards the own face, which its bars may touch.
    static constexpr Vector2 down[] = {{0, -0.3f}, {0.15f, -0.3f}, {-0.15f, -0.3f}};
    const auto goesTo = [&](std::span<const Vector2> ways, bool mayBeCut, bool mayHideFaces) {
        const auto way =
            std::ranges::find_if(ways, [&](const Vector2& each) { return isFree(each, mayBeCut, mayHideFaces); });
        if (way == ways.end()) return false;
        step = *way;
        name.Box = boxAt(*way);
        return true;
    };
    if (isOfItem) return goesTo(steps, false, false); // of many that lie there, those with room are named
    return goesTo(steps, false, false) || (HasBars() && goesTo(down, false, false)) || goesTo(steps, true, false) ||
           goesTo(steps, true, true);
}

void OverheadCanvas::SpreadNames() {
    std::vector<Name> all;
    shownFaces.clear();
    const Canvas::WorldView world = Canvas::ViewOfWorld();
    for (OverheadCanvas* plate : Shown<OverheadCanvas>::All()) {
        const Spot spot(*plate, world);
        plate->StayLegible(spot);
        const std::optional<Rect> box = plate->NameBox(spot);
        const auto above = box ? world(spot.At + Vector3::Up) : std::nullopt;
        plate->FindHead(spot);
        if (const std::optional<Rect> face = plate->FaceBox(spot)) shownFaces.push_back({plate, *face});
        if (!spot.Place || !above) {
            plate->SetVisible(true, true); // there may be a mark, over the head
            plate->Raise(plate->head);
            plate->MoveAside(0, 0);
            continue;
        }
        const float unit = spot.Place->PixelsPerUnit;
        float rise = above->Point.Y - spot.Place->Point.Y;
        constexpr float Far = 0.5f; // what is higher is nearer to the viewer
        if (std::abs(plate->raised) > Far)
            if (const auto home = world(spot.At - Vector3::Up * plate->raised))
                rise = (spot.Place->Point.Y - home->Point.Y) / plate->raised;
        all.push_back({plate, *box, box->Y, unit * plate->Scale * plate->growth, std::max(rise, unit * 0.1f),
                       spot.MiddleOver(spot.Place->Point.X) - spot.Place->Point.X});
        Name& name = all.back();
        constexpr float TallHat = 12; // in units of the canvas
        if (plate->drawnTop > 0 && plate->HasTrade() && !plate->HasBars())
            name.Box.Y = plate->drawnTop + TallHat * name.Unit;
        else
            name.Box.Y += plate->head * unit;
    }
    // The own one first, then those that cover nobody, and of them who stands in front. Things come last.
    std::vector<std::pair<std::pair<int, float>, size_t>> turns;
    for (size_t i = 0; i < all.size(); ++i) {
        const OverheadCanvas& plate = *all[i].Plate;
        const int turn = plate.IsOwn() ? 0 : plate.isOfItem ? 3 : CoversFace(plate, all[i].Box) ? 2 : 1;
        turns.push_back({{turn, all[i].Box.Y}, i});
    }
    std::ranges::sort(turns);
    shownPlates.clear();
    for (const auto& [turn, index] : turns) {
        Name& name = all[index];
        OverheadCanvas& plate = *name.Plate;
        const Rect from = name.Box;
        // Bodies of monsters are soon gone, and the player knows that he is dead.
        const bool isDead = plate.owner && plate.owner->deadOrAlive == DeadOrAlive::DEAD;
        // What falls to the ground grows on its way.
        const bool isSmall = plate.isOfItem && plate.Object().LossyScale().X < plate.Scale * plate.growth * 0.98f;
        const bool isThere = !isSmall && !(isDead && (plate.body || plate.IsOwn()));
        name.IsPlaced = isThere && plate.FindPlace(name, all);
        plate.SetVisible(isThere, name.IsPlaced);
        if (name.IsPlaced) {
            constexpr float Crown = 36; // in units of the canvas
            shownPlates.push_back(name.Box);
            if (plate.crown && plate.crown->ActiveInHierarchy()) shownPlates.back().Height += Crown * name.Unit;
            const auto face = std::ranges::find(shownFaces, &plate, &Face::Plate);
            if (face != shownFaces.end()) face->IsNamed = true;
            plate.ShowTitle(name);
        }
        plate.Raise((name.Box.Y - name.Own) / name.Rise);
        plate.MoveAside((name.Box.X - from.X) / name.Unit, name.Lean / name.Unit);
        plate.KeepBubbleClear(name.Unit, (plate.aside + plate.lean) * name.Unit);
    }
}

void OverheadCanvas::SetVisible(bool isThere, bool isNamed) {
    const bool isOutOfPicture = IsOwn() && Game().bOperator[1]; // an operator takes pictures of the screen
    isThere = isThere && !isOutOfPicture;
    if (isSeen == isThere && isNameSeen == isNamed) return;
    isSeen = isThere;
    isNameSeen = isNamed;
    group->SetAlpha(isThere ? 1 : 0);
    for (const Ref<CanvasGroup>& line : lines) {
        line->SetAlpha(isNamed ? 1 : 0);
        if (const Ref<LayoutElement> beside = line->GetComponent<LayoutElement>()) beside->SetIgnoresLayout(!isNamed);
    }
}

void OverheadCanvas::ShowTitle(const Name& name) {
    constexpr float Edge = 4; // in units of the canvas
    for (size_t i = 1; i < names.size(); ++i) {
        if (!names[i]) continue;
        const float width = names[i]->PreferredWidth() * name.Unit;
        const Rect title{name.Box.Center().X - width / 2,
                         name.Box.Y + name.Box.Height - (LineHeight - Edge) * name.Unit, width,
                         (LineHeight - 2 * Edge) * name.Unit};
        const bool isCut = std::ranges::any_of(BoxesOfScreen(), [&](const Rect& box) { return box.Overlaps(title); });
        names[i]->Object().SetLocalScale(isCut ? Vector3::Zero : Vector3::One);
    }
}

void OverheadCanvas::MoveAside(float units, float newLean) {
    constexpr float Near = 1, Speed = 10;
    if (std::abs(units - aside) < 0.01f && std::abs(newLean - lean) < 0.01f) return;
    lean = newLean;
    aside =
        isOfItem || std::abs(units - aside) < Near ? units : Lerp(aside, units, Clamp01(Clock::FrameTime() * Speed));
    RectTransform& area = *Object().Rectangle();
    area.SetPivot({0.5f - (aside + lean) / area.Size().X, 0});
}

void OverheadCanvas::Raise(float units) {
    constexpr float Near = 0.01f, Speed = 10, Far = 1.5f; // it would be seen to fly
    if (std::abs(units - raised) < 0.0001f) return;
    raised = isOfItem || std::abs(units - raised) < Near || std::abs(units - raised) > Far
                 ? units
                 : Lerp(raised, units, Clamp01(Clock::FrameTime() * Speed));
    Object().SetLocalPosition({0, standing + raised, 0});
}
