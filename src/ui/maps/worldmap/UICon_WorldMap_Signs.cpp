// The part of the world map that keeps marks and names from covering each other. If a mark would cover a more important
// one, it moves aside. A name is written on a free side of its mark, or hidden if there is none.
#include "ui/maps/worldmap/UICon_WorldMap.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "ui/maps/worldmap/FavoritesWarpListCon.h"
#include "ui/maps/worldmap/LocalMapShortcutIcon.h"
#include "ui/maps/worldmap/PointPool.h"

namespace {
Rect Around(Vector2 middle, Vector2 size) {
    return {middle.X - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y};
}
bool IsFree(const Rect& area, const std::vector<Rect>& taken) {
    return std::ranges::none_of(taken, [&](const Rect& each) { return area.Overlaps(each); });
}

// The nearest free place for something of that size, or its own place if nothing near is free. Places above are
// preferred to those below, where other marks stand in front.
Vector2 FreePlace(Vector2 own, Vector2 size, const std::vector<Rect>& taken) {
    static constexpr Vector2 ways[]{{0, 1.5f},    {0, -1},       {1, 0},        {-1, 0},
                                    {0.7f, 0.7f}, {-0.7f, 0.7f}, {0.7f, -0.7f}, {-0.7f, -0.7f}};
    if (IsFree(Around(own, size), taken)) return own;
    for (float far = 0.25f; far <= 2; far += 0.25f)
        for (const Vector2 way : ways)
            if (const Vector2 place = own + Vector2(way.X * size.X, way.Y * size.Y) * far;
                IsFree(Around(place, size), taken))
                return place;
    return own;
}
// Only this part in the middle of a mark must not be covered by others; the edges may be.
constexpr float Core = 0.8f;

// Moves only the mark's picture. The mark itself stays anchored to its tile.
void DrawAside(RectTransform& mark, Vector2 aside, Vector2 size) {
    mark.SetPivot({0.5f - aside.X / size.X, 0.5f - aside.Y / size.Y});
}
} // namespace

// The area that a part covers, in the coordinates of the map.
Rect UICon_WorldMap::OnMap(const RectTransform& part) const {
    const auto corners = part.WorldCorners();
    const std::optional<Vector2> low = LocalContainer->ToLocalPoint(corners[0].XY()),
                                 high = LocalContainer->ToLocalPoint(corners[2].XY());
    return low && high ? Rect{low->X, low->Y, high->X - low->X, high->Y - low->Y} : Rect{};
}

std::vector<UICon_WorldMap::SignLook> UICon_WorldMap::LooksOf(const std::vector<Sign>& signs) {
    std::vector<SignLook> looks;
    for (const Sign& sign : signs) {
        const Vector2 place = sign.Mark->AnchoredPosition(), size = sign.Mark->MeasuredSize();
        const float scale = sign.Mark->Object().LocalScale().X;
        looks.push_back({sign.Name ? sign.Name->GetText() : "", place, size * scale, sign.Mark.Get()});
    }
    return looks;
}

// The marks on the map, the more important ones first. The icon of a place within an area comes last, so that it moves
// no other mark.
std::vector<UICon_WorldMap::Sign> UICon_WorldMap::SignsByRank() const {
    std::vector<Sign> signs;
    const auto add = [&signs](const Ref<RectTransform>& mark, const Ref<Text>& name) {
        if (mark && IsShown(mark)) signs.push_back({mark, name});
    };
    add(Image_MyPoint, nullptr);
    for (const Ref<PointObject>& point : QuestPoints->list_PointPool) add(point->Object().Rectangle(), nullptr);
    for (const List<Ref<RectTransform>>* marks : {&Image_ChaosPoint, &Image_PartyMemberPoint})
        for (const Ref<RectTransform>& mark : *marks)
            if (mark) add(mark, mark->Object().GetComponentInChildren<Text>(true));
    for (const Ref<LocalMapShortcutIcon>& icon : Lst_LocalMapShortcutIcon)
        add(icon->Object().Rectangle(), icon->_Text_Name);
    if (Inner_ShortcutIcon) add(Inner_ShortcutIcon->Object().Rectangle(), Inner_ShortcutIcon->_Text_Name);
    return signs;
}

// The areas of these parts on the map, with a margin around them.
std::vector<Rect> UICon_WorldMap::AreasOf(std::initializer_list<Ref<SceneObject>> parts) const {
    std::vector<Rect> areas;
    constexpr float Room = 14; // in pixels of the interface
    const float margin = Room / LocalContainer->Object().LocalScale().X;
    for (const Ref<SceneObject>& over : parts)
        if (over && IsShown(over)) {
            const Rect area = OnMap(*over->Rectangle());
            areas.push_back({area.X - margin, area.Y - margin, area.Width + 2 * margin, area.Height + 2 * margin});
        }
    return areas;
}

void UICon_WorldMap::LateStep() {
    if (MapType_ == MapType::World || !IsShown(LocalMapContainer)) {
        laidOut = {};
        return;
    }
    std::vector<Sign> signs = SignsByRank();
    // Marks move away from small parts that lie on the map, but not from the lists: there they are simply covered.
    std::vector<Rect> taken = AreasOf({LeftUICon, QuestNames});
    const std::vector<Rect> lists = AreasOf({WarpListCon, &FavoritesWarpListCon_->Object()});
    std::vector<Rect> covered = taken;
    covered.insert(covered.end(), lists.begin(), lists.end());
    const Rect view = OnMap(*MapView);
    MapLook now{view, covered, IsShown(Icon_Select) ? chosenMark.Get() : nullptr, LooksOf(signs)};
    if (now == laidOut) return;
    laidOut = std::move(now);
    PlaceSigns(signs, taken);
    FrameChosen(signs);
    taken.insert(taken.end(), lists.begin(), lists.end());
    for (const Sign& sign : signs) {
        const Vector2 middle = sign.Area.Center();
        const bool isSeen = view.Contains(middle) &&
                            std::ranges::none_of(lists, [middle](const Rect& list) { return list.Contains(middle); });
        if (sign.Name) sign.Name->Object().Parent()->SetActive(isSeen && PlaceName(sign, view, taken));
    }
}

void UICon_WorldMap::PlaceSigns(std::vector<Sign>& signs, std::vector<Rect>& taken) {
    for (Sign& sign : signs) {
        RectTransform& mark = *sign.Mark;
        const Vector2 size = mark.MeasuredSize() * mark.Object().LocalScale().X;
        const Vector2 own = mark.Object().LocalPosition().XY();
        const Vector2 place = sign.Mark == Image_MyPoint ? own : FreePlace(own, size * Core, taken);
        DrawAside(mark, place - own, size);
        sign.Area = Around(place, size);
        taken.push_back(Around(place, size * Core));
    }
}

// Puts the frame of the chosen place around its mark, and lets the frame show the name.
void UICon_WorldMap::FrameChosen(std::vector<Sign>& signs) {
    const auto chosen = std::ranges::find_if(signs, [this](const Sign& sign) { return sign.Mark == chosenMark; });
    if (chosen == signs.end() || !IsShown(Icon_Select)) return;
    const Vector2 size = Icon_Select->MeasuredSize() * Icon_Select->Object().LocalScale().X;
    const Vector2 aside = chosen->Area.Center() - chosenMark->Object().LocalPosition().XY();
    Icon_Select->SetAnchoredPosition(chosenMark->AnchoredPosition());
    DrawAside(*Icon_Select, aside, size);
    if (chosen->Name) chosen->Name->Object().Parent()->SetActive(false);
    const Sign frame{Icon_Select, _Icon_Select_Name, Around(chosen->Area.Center(), size)};
    *chosen = frame;
    // It comes first, so that the chosen place surely has its name.
    std::rotate(signs.begin(), chosen, chosen + 1);
}

// Writes the name beside its mark, where it covers nothing else. False if there is no such place.
bool UICon_WorldMap::PlaceName(const Sign& sign, const Rect& view, std::vector<Rect>& taken) {
    constexpr float Gap = 0.5f, Margin = 8;
    RectTransform& label = *sign.Name->Object().Parent()->Rectangle();
    const float scale = sign.Mark->Object().LocalScale().X;
    const Vector2 size = Vector2(sign.Name->PreferredWidth() + Margin, label.Height()) * scale;
    const float up = (sign.Area.Height + size.Y) / 2 + Gap, aside = (sign.Area.Width + size.X) / 2 + Gap;
    const float half = size.Y / 2;
    const float farther = aside + sign.Area.Width / 2; // a small mark may stand close between two larger ones
    for (const Vector2 way :
         {Vector2(0, -up), Vector2(0, up), Vector2(aside, 0), Vector2(-aside, 0), Vector2(aside, -half),
          Vector2(aside, half), Vector2(-aside, -half), Vector2(-aside, half), Vector2(aside, -up), Vector2(aside, up),
          Vector2(farther, 0), Vector2(-farther, 0)}) {
        const Rect area = Around(sign.Area.Center() + way, size);
        if (!view.Holds(area) || !IsFree(area, taken)) continue;
        label.SetAnchor({0.5f, 0.5f});
        label.SetPivot({0.5f, 0.5f});
        label.SetMeasuredSize(size / scale);
        label.SetAnchoredPosition(way / scale);
        taken.push_back(area);
        return true;
    }
    return false;
}
