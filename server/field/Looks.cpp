/*
 * Builds the messages that show a character to clients, and sends them when something about him
 * changes. AppearanceOf makes the whole picture, and DetailsOf copies its packed details out of
 * that, so the two agree. SetRiding writes the mount into Looks and leaves it to ShowMount to tell
 * the others. The two Follow methods of Field compare what the player showed last, kept in Worn
 * and Title, with what he has now; they say nothing if it is the same, and otherwise repeat the
 * news for his clones.
 */
#include "server/field/Looks.h"

#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/FieldActions.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/World.h"
#include "server/Feature.h"
#include "server/castles/Factions.h"
#include "server/castles/War.h"
#include "server/field/Field.h"
#include "server/field/FightBook.h"
#include "server/field/Villains.h"
#include "server/growth/Callings.h"
#include "server/growth/Tablets.h"

namespace Server {

SP_Appear AppearanceOf(const Player& player, const World& world, bool hasJustCome) {
    namespace Detail = PersonDetail;
    const Looks& looks = player.Self->Of<Looks>();
    const HeroStats stats = player.Self->Stats(world);
    SP_Appear appear;
    appear.dwFieldUnique = player.Id;
    PC_Info_New& info = appear._PC_Info;
    info = player.Self->Look();
    // Added with OR, so that what Look has packed into these bits stays.
    info.dwDetail |=
        Detail::Faction.Of(FactionOf(*player.Self)) | Detail::Standing.Of(player.Self->Of<FightBook>().Grade());
    info._bVillain = player.Self->Of<Villainy>().IsVillain();
    info.dwDetail3 = Detail::Mount.Of(looks.MountLook) | Detail::Transform.Of(looks.Form);
    if (looks.Awakening != 0) info.dwDetail4 |= Detail::CanAwaken.Of(true) | Detail::Awakening.Of(looks.Awakening);
    info._iDetail5 = looks.Mount;
    info._iDetail6 = Detail::Guardian.Of(looks.Guardian) | Detail::GuardianStep.Of(looks.GuardianStep) |
                     Detail::TransformStep.Of(looks.FormStep);
    appear._position = player.Self->At.Packed();
    // Faces counts only while he fishes; at other times he is shown facing the viewer, whatever
    // Faces still holds.
    appear._detail = AppearDetail::Direction.Of(looks.Gathers == LifePose::Fishes ? looks.Faces : TowardsViewer) |
                     AppearDetail::How.Of(hasJustCome ? int{::Arrival::Fades} : 0) |
                     AppearDetail::IsDead.Of(!player.IsAlive());
    appear._detail2 = static_cast<uint32_t>(looks.Gathers);
    appear._detail3 = static_cast<uint32_t>(stats.Speed);
    appear._AttakSpeed = stats.AttackSpeed;
    return appear;
}

SP_AWAKE_APPEAR DetailsOf(const Player& player, const World& world) {
    // hasJustCome changes only _detail, which isn't copied below, so false is as good as true
    // here.
    const PC_Info_New look = AppearanceOf(player, world, false)._PC_Info;
    SP_AWAKE_APPEAR details;
    details._dwOwnerFieldunique = player.Id;
    details._dwDetail1 = look.dwDetail;
    details._dwDetail2 = look.dwDetail2;
    details._dwDetail3 = look.dwDetail3;
    details._dwDetail4 = look.dwDetail4;
    return details;
}

SP_Tendency TendencyOf(const Player& player) {
    SP_Tendency news;
    news.dwFieldUnique = player.Id;
    news.tendency = player.Self->Of<FightBook>().Grade();
    news.pkMode = player.FightsPlayers;
    Hero& hero = *player.Self;
    const WarFighter& fighter = hero.Of<WarFighter>();
    // Elsewhere, or while he only watches, the field keeps its default, even if a banner is still
    // noted in WarFighter.
    if (hero.Map == CastleMap && fighter.Side != WarFighter::Watches)
        news.dwCastleTeamUnique = NumberOf(fighter.Banner);
    return news;
}

SP_AllEquip ClothesOf(const Hero& hero, uint32_t id) {
    SP_AllEquip news;
    news.uFieldUnique = id;
    news._PcInfo.name = hero.Name;
    news._PcInfo.sex = hero.Gender;
    news._PcInfo.job = hero.Job;
    const Clothes clothes = hero.Dress();
    for (size_t i = 0; i < clothes.size(); ++i) {
        ItemInfo& item = news._PcInfo.ItemLiveData[static_cast<int64_t>(i)];
        item.index = clothes[i].first;
        // An empty slot has the index 0 and so the quantity 0; anything worn counts as one piece.
        item.qtx = clothes[i].first != 0;
        item.reinforcement = clothes[i].second;
    }
    return news;
}

void SetRiding(GameServer& server, Session& session, int order) {
    Hero& hero = *session.Playing->Self;
    SP_MyRide news;
    news.iType = order;
    session.Send(news);
    // This must come before ShowMount, which reads Mount to tell whether he got on or off. If
    // MountOf gives 0, the others hear that he is on foot, whatever the order was.
    hero.Of<Looks>().Mount = order != RideOrder::GetOff ? MountOf(hero) : 0;
    ShowMount(server, session);
}
void ShowMount(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    Looks& looks = hero.Of<Looks>();
    looks.MountLook = MountLookOf(hero);
    SP_Ride news;
    news.uFieldUnique = session.Playing->Id;
    news.iIndex = looks.Mount != 0 ? RideOrder::GetOn : RideOrder::GetOff;
    // Filled in even when he gets off, so it is iIndex that tells whether he rides.
    news.i32HorseIndex = MountOf(hero);
    news.iSkinIndex = looks.MountLook;
    news.i32HorseFlag = hero.HasFlag && hero.OwnClan;
    server.FieldOf(session).TellAbout(news.uFieldUnique, news);
}

// Tells everybody who sees the player or one of his clones, who wear the same, what he has put on, taken off or
// enhanced.
void Field::FollowClothes(Player& player) {
    // The new clothes are stored at once, so a second call without a change ends at the next line.
    const Clothes worn = player.Self->Dress(), before = std::exchange(player.Worn, worn);
    if (worn == before) return;
    int changes = 0, takenOff = 0; // takenOff: a kind of item
    for (size_t i = 0; i < worn.size(); ++i) {
        changes += worn[i] != before[i];
        if (worn[i].first == 0 && before[i].first != 0) takenOff = before[i].first;
    }
    // SP_Dequip names just one item, so it serves only when a single slot has changed and is now
    // empty. One sword swapped for another gives changes 1 but takenOff 0, and two pieces taken
    // off give changes 2; both send the whole dress.
    if (changes == 1 && takenOff != 0) {
        SP_Dequip off;
        off.dwFieldUnique = player.Id;
        off.iIndex = takenOff;
        TellAbout(player.Id, off);
    } else
        TellAbout(player.Id, ClothesOf(*player.Self, player.Id));
    for (const auto& [id, clone] : clones)
        if (clone.Master == &player && !clone.IsCompanion()) TellAbout(id, ClothesOf(*player.Self, id));
}

// The same for his title.
void Field::FollowTitle(Player& player) {
    const int title = TitleOf(*player.Self);
    if (std::exchange(player.Title, title) == title) return;
    SP_AWAKE_APPEAR details = DetailsOf(player, world);
    TellAbout(player.Id, details);
    for (const auto& [id, clone] : clones)
        if (clone.Master == &player && !clone.IsCompanion()) {
            // Clones get the same details under their own number, so the message is reused and
            // only its owner replaced.
            details._dwOwnerFieldunique = id;
            TellAbout(id, details);
        }
}

void ShowBodyNow(GameServer& server, Session& session) {
    SP_SinSu_DisAppear body;
    body.dwOwnerFieldunique = session.Playing->Id;
    body.iType = SpiritKind::Transform;
    // Asked once for both sends, so that he and the others are told the same model.
    body.iOriginPcindex = BodyNow(server.world, *session.Playing->Self);
    session.Send(body);
    server.FieldOf(session).TellAbout(session.Playing->Id, body);
}

} // namespace Server
