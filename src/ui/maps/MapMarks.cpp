/*
 * Gathers what maps mark and lays it on the points of a map's layout. MarkMap takes the marks from
 * MarksOfAllMaps, asks the map's own function where each tile lies, and hides the points that have
 * nothing to show. NameMarksApart measures between shown points, so it has to run after MarkMap
 * has placed them. QuestPlaces is independent of the points and only lists tiles.
 */
#include "ui/maps/MapMarks.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/QuestRecords.h"
#include "game/records/SocialRecords.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TextColours.h"
#include "protocol/Limits.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"

namespace {
struct MapMark {
    int Map = 0;
    Int3 Tile;
    std::string Name; // as labels show it
    Color OfPoint;
};
} // namespace

// Nothing: this point marks nobody at present.
static List<std::optional<MapMark>> MarksOfAllMaps() {
    static const Color OfMembers = TextColours::GetColorByHexadecimal(TextColours::People::Party);
    // One slot for each possible member, so a member keeps his point even when others are missing.
    auto marks = List<std::optional<MapMark>>::Sized(Limits::PartyMembers);
    for (const auto& [unique, member] : Game().dicPartyMember) {
        // Numbers begin with 1: member 3 fills marks[2]. Has drops numbers outside the list, and
        // the player himself gets no mark here.
        if (!member || !marks.Has(member->MemberNum - 1) || unique == Game()._PlayData->CharUnique) continue;
        marks[member->MemberNum - 1] = MapMark{.Map = member->MapID,
                                               .Tile = {member->PosX, member->PosY},
                                               .Name = MemberText(unique, member->name, MembersOn::Maps),
                                               .OfPoint = OfMembers};
    }
    return marks;
}

void MarkMap(List<Ref<RectTransform>>& points, const PlaceOnPicture& placeOf) {
    const List<std::optional<MapMark>> marks = MarksOfAllMaps();
    // The loop below reads points[i] for each mark, so the points must reach up to this last
    // index.
    UIManager::CheckAndCreateTab(points, marks.Count() - 1);
    for (int i = 0; i < marks.Count(); ++i) {
        const Ref<RectTransform>& point = points[i];
        // Empty for a slot without a member as well as for a tile that isn't on this picture; both
        // hide the point.
        const auto place = marks[i] ? placeOf(marks[i]->Map, marks[i]->Tile) : std::nullopt;
        ShowPart(point, place.has_value());
        if (!point || !place) continue;
        point->SetAnchoredPosition(*place);
        point->GetComponent<Image>()->SetColor(marks[i]->OfPoint);
        // some maps name nobody
        if (const Ref<Text> name = point->Object().GetComponentInChildren<Text>(true)) name->SetText(marks[i]->Name);
    }
}

void NameMarksApart(const List<Ref<RectTransform>>& points) {
    constexpr Vector2 Room{4, 1.2f}; // that a name needs, in sizes of its font
    for (const Ref<RectTransform>& point : points) {
        const Ref<Text> name = IsShown(point) ? point->Object().GetComponentInChildren<Text>(true) : nullptr;
        if (!name) continue;
        // With a font size of 20 and a scale of 1 this is 80 by 24. Another point 50 to the side
        // and 10 above is then too near, but one 50 to the side and 30 above isn't.
        const Vector2 room = Room * (name->FontSize() * point->Object().LocalScale().X);
        const bool isBesideOther = std::ranges::any_of(points, [&](const Ref<RectTransform>& other) {
            if (other == point || !IsShown(other)) return false;
            const Vector2 way = other->AnchoredPosition() - point->AnchoredPosition();
            return std::abs(way.X) < room.X && std::abs(way.Y) < room.Y;
        });
        // Decided anew on each call, so a name that was hidden comes back once the points are
        // apart. Of two near points with equal room, both lose their names.
        ShowPart(name, !isBesideOther);
    }
}

List<QuestPlace> QuestPlaces() {
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    List<QuestPlace> places;
    for (const std::shared_ptr<QuestData_Main>& held : quests.TakenQuests()) {
        const auto* quest = quests.Find(held->iQuestIndex);
        // Skips quests that the table doesn't know and those whose goals are already met.
        if (!quest || quests.IsClear(*held)) continue;
        // A quest with several goal tiles gives several places; a tile that equals the default
        // Int3 gives none.
        for (const Int3& tile : quest->GoalTiles())
            if (tile != Int3()) places.Add({quest, tile});
    }
    return places;
}
