// Places that players save, so that a charm can take them back there.
#include "protocol/World.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Tutorial.h"
#include "server/Feature.h"
#include "server/dungeons/Places.h"
#include "server/field/Ways.h"
#include "server/items/Bag.h"

namespace Server {

// Returns the places that can be used from the hero's present map, as indices into SavedPlaces. There are three
// separate lists: for the field, for the area of the bosses and for the contest of the clans.
static List<int> PlacesHere(const Hero& hero, const World& world) {
    const auto listHere = world.Maps.at(hero.Map).SavedIn;
    List<int> places;
    for (int i = 0; i < hero.SavedPlaces.Count() && places.Count() < CP_CASH_ITEM_WARP::MostPlaces; i++) {
        const auto map = world.Maps.find(hero.SavedPlaces[i].Map); // none if it is retired, see Retired.h
        if (map != world.Maps.end() && map->second.SavedIn == listHere) places.Add(i);
    }
    return places;
}

static void SendSavedPlaces(GameServer& server, Session& session) {
    const Hero& hero = *session.Playing->Self;
    SP_CASH_ITEM_WARP_LIST list;
    list._i32Type = static_cast<int>(server.world.Maps.at(hero.Map).SavedIn);
    int slot = 0;
    for (int i : PlacesHere(hero, server.world)) {
        const SavedPlace& place = hero.SavedPlaces[i];
        struct_PersonalWarpInfo& entry = list._st_WarpList[slot++];
        entry._i32MapIndex = place.Map;
        entry._ui32Position = place.At.Packed();
        entry.m_wszName = place.Name;
    }
    session.Send(list);
}

// Whether the hero is in a dungeon that has no list of its own. There he can neither save places, by which he could
// come back without an entry, nor leave with a charm, since a visit has ways out of its own.
static bool IsInOtherDungeon(const World& world, const Hero& hero) {
    const bool isField = world.Maps.at(hero.Map).SavedIn == enum_CASH_ITEM_WARP_LIST_TYPE::NomarField;
    return isField && hero.Dungeon.Place;
}
// Returns SUCCESS, or why the place where the hero stands can't be saved.
static int SavePlace(const World& world, Hero& hero, const std::string& name) {
    const MapKind& map = world.Maps.at(hero.Map);
    const bool isField = map.SavedIn == enum_CASH_ITEM_WARP_LIST_TYPE::NomarField;
    if (IsInOtherDungeon(world, hero) || (isField && map.Exits.Empty())) return ENUM_ALL_ERROR_CASH_WARP_MAP_NOT_FIELD;
    if (PlacesHere(hero, world).Count() >= CP_CASH_ITEM_WARP::MostPlaces) return ENUM_ALL_ERROR_FAILED;
    hero.SavedPlaces.Add({name, hero.Map, hero.At});
    return SUCCESS;
}
static void ReturnTo(GameServer& server, Session& session, const SavedPlace& to, SP_CASH_ITEM_WARP answer) {
    Hero& hero = *session.Playing->Self;
    if (IsInOtherDungeon(server.world, hero) || !MayBeLed(*session.Playing, server.world))
        return session.Send(answer, ENUM_ALL_ERROR_ITEM_USE_NOT_CONTENT);
    const OwnedItem* charm = FreeItemFor(hero, server.world, ItemDetailType::Special_Charm);
    if (!charm) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    session.Send(answer);
    HandIn(*session.Playing, charm->Unique, 1);
    if (hero.Dungeon.Place && to.Map == hero.Map)
        Places::MoveInPlace(server, session, to.At); // within a dungeon, so the visit isn't over
    else
        server.LoadMap(session, to.Map, to.At);
}

static void UseSavedPlace(GameServer& server, Session& session, const CP_CASH_ITEM_WARP& request) {
    using enum CP_CASH_ITEM_WARP_enum_Type;
    Hero& hero = *session.Playing->Self;
    const auto what = static_cast<CP_CASH_ITEM_WARP_enum_Type>(request._i32Type);
    SP_CASH_ITEM_WARP answer;
    answer._i32Type = request._i32Type;
    if (what == Regist_CurPos) return session.Send(answer, SavePlace(server.world, hero, request.m_wszName.Text()));
    const List<int> here = PlacesHere(hero, server.world);
    if (!here.Has(request._i32Index - 1)) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    const int place = here[request._i32Index - 1];
    switch (what) {
    case Warp: return ReturnTo(server, session, hero.SavedPlaces[place], answer);
    case NameChange: hero.SavedPlaces[place].Name = request.m_wszName.Text(); break;
    case Delete: hero.SavedPlaces.RemoveAt(place); break;
    default: answer._i32Result = ENUM_ALL_ERROR_FAILED;
    }
    session.Send(answer);
}

static const Greeting savedPlaces(SendSavedPlaces);
static const Answers<UseSavedPlace> requestsOfPlaces(Stage::Playing);

} // namespace Server
