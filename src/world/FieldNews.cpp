/*
 * Gives storage to the handler lists that FieldNews declares as static members. Each list is one
 * object for the whole program: code that wants to hear of an event adds to it, and code that
 * raises the event goes through the same list.
 */
#include "world/FieldNews.h"

#include "protocol/Social.h"

// constinit has the lists ready before any dynamic initialization, so a static in another file can
// add its handler whatever the order in which files are initialized.
constinit Handlers<Clickable&> FieldNews::Left;
constinit Handlers<Character&> FieldNews::Came, FieldNews::SentOn, FieldNews::Died, FieldNews::LiesDead,
    FieldNews::RoleChanged, FieldNews::NoLongerFought;
constinit Handlers<> FieldNews::OwnCharacterAppears, FieldNews::OwnCharacterStands, FieldNews::PartyEnded,
    FieldNews::PartyChanged, FieldNews::PartyMoved, FieldNews::OwnCharacterMoved, FieldNews::AttackersChanged,
    FieldNews::PlayerLetGo, FieldNews::SearchedMoved;
// A span owns nothing: a handler that needs the members after the call has to copy them.
constinit Handlers<std::span<const PartyMemberInfo>> FieldNews::PartyListed;
constinit Handlers<const PartyMember&> FieldNews::PartyLifeChanged;
constinit Handlers<const Int3&> FieldNews::OwnTileChanged;
constinit Handlers<const InnerMapInfo&> FieldNews::PlaceEntered;
constinit Handlers<> FieldNews::OwnCharacterDies;
constinit Handlers<PC&> FieldNews::PlayerChosen;
constinit Handlers<int> FieldNews::OwnBuffCame, FieldNews::OwnBuffGoes;
constinit Handlers<int> FieldNews::OwnStateCame, FieldNews::OwnStateGoes;
constinit Handlers<int> FieldNews::OwnItemWorks, FieldNews::OwnItemEnds;
constinit Handlers<uint64_t> FieldNews::OwnToolWears;
constinit Handlers<uint32_t> FieldNews::OwnCharacterCame, FieldNews::PartyMemberMoved;
constinit Handlers<Character&, e_StateModifiers, bool> FieldNews::StateChanged;
constinit Handlers<const NPC&, float, bool> FieldNews::BossLife;
