#include "world/FieldNews.h"

Handlers<Clickable&> FieldNews::Came, FieldNews::Left;
Handlers<Character&> FieldNews::Died, FieldNews::LiesDead, FieldNews::RoleChanged, FieldNews::NoLongerFought;
Handlers<> FieldNews::PartyChanged, FieldNews::PartyMoved, FieldNews::OwnCharacterMoved, FieldNews::AttackersChanged,
    FieldNews::HitByPlayer, FieldNews::PlayerLetGo, FieldNews::SearchedMoved;
Handlers<PC&> FieldNews::PlayerChosen;
Handlers<uint32_t> FieldNews::PartyMemberMoved;
Handlers<Character&, e_StateModifiers, bool> FieldNews::StateChanged;
Handlers<const NPC&, float, bool> FieldNews::BossLife;
