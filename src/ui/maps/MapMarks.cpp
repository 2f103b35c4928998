#include "ui/maps/MapMarks.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/Quests.h"
#include "game/records/Social.h"
#include "game/texts/PlayerText.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"

static const Color OfMembers = Color::Bytes(111, 211, 255), OfTheirNames = Color::Bytes(205, 239, 255); // blue

// His character's id; 0 if nobody has that number in the party, or the player himself.
static uint32_t OtherMember(int number) {
    for (const auto& [unique, member] : Game().dicPartyMember)
        if (member && member->MemberNum == number && unique != Game()._PlayData->CharUnique) return unique;
    return 0;
}
static void ShowMember(const Ref<SceneObject>& point, const std::string& text, const std::optional<Vector2>& place) {
    ShowPart(point, place.has_value());
    if (!point || !place) return;
    point->Rectangle()->SetAnchoredPosition(*place);
    point->GetComponent<Image>()->SetColor(OfMembers);
    const Ref<Text> name = point->GetComponentInChildren<Text>(true);
    if (!name) return; // some maps name nobody
    name->SetText(text);
    name->SetColor(OfTheirNames);
}

void MarkMap(const List<Ref<SceneObject>>& party, const PlaceOnPicture& placeOf) {
    for (int i = 0; i < party.Count(); ++i) {
        const uint32_t unique = OtherMember(i + 1);
        const std::shared_ptr<PartyMember> member = Game().dicPartyMember.Get(unique);
        if (member)
            ShowMember(party[i], MemberText(unique, member->name),
                       placeOf(member->MapID, {member->PosX, member->PosY}));
        else
            ShowPart(party[i], false);
    }
}

List<Ref<SceneObject>> ObjectsOf(const List<Ref<RectTransform>>& points) {
    List<Ref<SceneObject>> objects;
    for (const Ref<RectTransform>& point : points) objects.Add(&point->Object());
    return objects;
}
void NamePartyApart(const List<Ref<SceneObject>>& points) {
    constexpr Vector2 Room{4, 1.2f}; // that a name needs, in sizes of its font
    for (const Ref<SceneObject>& point : points) {
        const Ref<Text> name = IsShown(point) ? point->GetComponentInChildren<Text>(true) : nullptr;
        if (!name) continue;
        const Vector2 room = Room * (name->FontSize() * point->LocalScale().X);
        const bool isBesideOther = std::ranges::any_of(points, [&](const Ref<SceneObject>& other) {
            if (other == point || !IsShown(other)) return false;
            const Vector2 way = other->Rectangle()->AnchoredPosition() - point->Rectangle()->AnchoredPosition();
            return std::abs(way.X) < room.X && std::abs(way.Y) < room.Y;
        });
        ShowPart(name, !isBesideOther);
    }
}

List<QuestPlace> QuestPlaces() {
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    List<QuestPlace> places;
    for (const std::shared_ptr<QuestData_Main>& held : quests.GetCurruntQuestList()) {
        const auto* quest = held ? quests.Find(held->iQuestIndex) : nullptr;
        if (!quest || !held->bProgress || quests.IsClear(*held)) continue;
        for (const Int3& tile : quest->GoalTiles())
            if (tile != Int3()) places.Add({quest, tile});
    }
    return places;
}
