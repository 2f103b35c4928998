// What stands over a player's head: name, marks and bars.
#include "world/PC.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/News.h"
#include "game/Settings.h"
#include "game/player/PlayData.h"
#include "game/records/SocialRecords.h"
#include "game/rules/SiegeRules.h"
#include "game/texts/GameNames.h"
#include "game/texts/PkGrades.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TextColours.h"
#include "map/EffectEndEvent.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "world/FieldNews.h"
#include "world/LifeBars.h"
#include "world/PlayerTitle.h"
#include "world/Sockets.h"
#include "world/field/FieldObjectManage.h"

uint32_t ClanOf(const Ref<const PC>& player) {
    // 0 stands for no clan, and also for no player, so two results of 0 don't mean a shared clan.
    return player && player->munpaInfo ? player->munpaInfo->MunpaUnique : 0;
}

// --- Name

void SetTitle(PC& player, int title) { // see PlayerTitle.h
    // Kept even when there is no text to write to; SetName passes it in again.
    player.myunghoindex = title;
    if (player.Text_MyungHo)
        player.Text_MyungHo->SetText(
            TextColours::RichTextColor(enum_TextColor::Myoungho, GameNames::GetMyungho(title)));
}

void PC::SetName() {
    SetTitle(*this, myunghoindex);
    Text_Name->SetText(PlayerText(pc_info_new.GetNameWithServer()));
    SetNameColor();
}

// Where sides fight each other, the colour shows the side.
static const char* ColourOfName(const PC& player) {
    using People = TextColours::People;
    // Membership goes before everything else, even the sides on a castle map.
    if (const char* colour = ColourOfMember(Game().GetPartyCharUnique(player.unique), MembersOn::Heads)) return colour;
    const bool isOwn = player.myType == CharacterType::YOU;
    if (IsOnCastleMap()) return isOwn || player.IsOnOwnSide() ? People::Friends : People::Foes;
    if (IsOnMap(enum_MapType::ForsakenLandDungeon)) {
        if (isOwn) return People::Self;
        return player.isOurSide ? People::OwnSide : People::OtherSides;
    }
    // Goes before the grade, so an attacker of the best grade still has the attackers' colour.
    if (player.IsPkOn) return People::Attackers;
    // Elsewhere by the grade of player killing, from the best on; see PkGrades.
    constexpr const char* OfOtherGrades = "#FFFFFF";
    static constexpr const char* OfGrades[] = {"#00A2FF", "#00FF40", "#FFFFFF", "#FFFF00", "#FF8700", "#B85AFF"};
    // Grades 0 to 5 have a colour. Any other value, such as -1 or 6, falls back to white, where
    // indexing the table would read outside it.
    const bool hasColour = player.tendecy >= 0 && player.tendecy < static_cast<int>(std::size(OfGrades));
    return hasColour ? OfGrades[player.tendecy] : OfOtherGrades;
}
void PC::SetNameColor() {
    if (!Text_Name) return; // made without a template
    Text_Name->SetColor(TextColours::GetColorByHexadecimal(ColourOfName(*this)));
    // Has to follow SetColor, which puts in a whole new colour.
    if (Game().bInvisibleMode && myType == CharacterType::YOU) Text_Name->SetAlpha(0.5f);
}
// So the colour can go by anything that makes him a friend or a foe, such as his clan.
static const int namesFollowRoles = FieldNews::RoleChanged.Add([](Character& who) {
    // The event can carry any Character; those that aren't players give null here and are passed
    // over.
    if (const Ref<PC> player = Ref<Character>(&who).As<PC>()) player->SetNameColor();
});

void PC::SetPartisan_2914K(PCPartisan_2914K value) {
    partisan_2914K = value;
    // Also recolours this player's name, through the RoleChanged that SetMunpaMark fires. When his
    // own side changes, everybody else's relation to him does too, hence the renewal of all names
    // below.
    SetMunpaMark();
    if (myType == CharacterType::YOU) Game()._FieldObjectManage->RenewNameColours();
}

void PC::SetTendecy(int value) {
    tendecy = value;
    SetTendencyIcon();
    // Fired after the new grade is stored, because the listener above picks the name's colour by
    // it.
    FieldNews::RoleChanged.Fire(*this);
}

void PC::SetTendencyIcon() {
    static constexpr int beads[] = {6, 5, 4, 7, 3, 2, 1}; // the picture of each grade; the worst one has none
    if (!Image_Tendency) return;
    // Grade 0 shows bead 06 and grade 3 bead 07; a grade outside 0 to 6 hides the picture.
    const bool hasBead = tendecy >= 0 && tendecy < static_cast<int>(std::size(beads));
    ShowPart(Image_Tendency, hasBead);
    if (hasBead) Image_Tendency->SetSpriteName(fmt::format("Icon_Kaotic_Bead_{:02}", beads[tendecy]));
}

void PC::SetKWANGSALIcon(bool IsOn) {
    ShowPart(Image_BerSerker, IsOn);
}

// --- Marks

void PC::SetPartyMark() {
    const auto* member = Game().dicPartyMember.Find(Game().GetPartyCharUnique(unique));
    // Must be set before the outlines are coloured, since HasRingOfFriends goes by whether this
    // mark is shown.
    PartyMark->SetActive(member != nullptr);
    if (member) Text_Party->SetText(std::to_string((*member)->MemberNum));
    ForSockets(*this, [&](ModelSocket& socket) { socket.ChangeOutlineColor(HasRingOfFriends()); });
    SetNameColor();
}

void PC::Castle_TeamCheck() {
    // Off a castle map both marks go, whatever side is still stored.
    if (castleteam == SiegeRules::NoSide || !IsOnCastleMap()) {
        ShowPart(Image_Attacker, false);
        ShowPart(Image_Defence, false);
    } else if (castleteam <= SiegeRules::Defenders) {
        ShowPart(Image_Attacker, castleteam == SiegeRules::Attackers);
        ShowPart(Image_Defence, castleteam == SiegeRules::Defenders);
    }
    // Comes last, because it reads which of the two marks is shown.
    IconRectCheck();
}

void PC::IconRectCheck() {
    // Lifts the display from 5 to 35 to make room for a side's mark; its horizontal position is
    // kept.
    float height = 5;
    if (IsShown(Image_Attacker) || IsShown(Image_Defence)) height = 35;
    TargetDisPlayCon->SetAnchoredPosition({TargetDisPlayCon->AnchoredPosition().X, height});
}

void PC::Sinsu_Occupy_Icon(int iSkillIndex, bool bActive) {
    static constexpr const char* icons[] = {"SiegeBuff_yellowdragonIcon", "SiegeBuff_JuJagIcon", "SiegeBuff_BackHoe",
                                            "SiegeBuff_HyunMoo"};
    auto& effects = Game().dic_CastleEffect;
    // Hidden first, so that the early returns below leave no old picture behind.
    ShowPart(Image_Sinsu, false);
    if (!IsOnCastleMap()) {
        // The effects are shared by all players, so off a castle map one call for any of them
        // clears the lot.
        for (const auto& [power, effect] : effects)
            if (effect) effect->PoolMe();
        effects.Clear();
        return;
    }
    SetKWANGSALIcon(false);
    if (!SiegeRules::IsSiegeBuff(iSkillIndex)) return;
    // Turns the skill into an index from 0: an object two after FirstSacredObject gives 2, and so
    // "SiegeBuff_BackHoe". IsSiegeBuff may therefore only accept objects that have one of the four
    // icons.
    const int power = SiegeRules::ObjectOf(iSkillIndex) - SiegeRules::FirstSacredObject;
    Image_Sinsu->SetSpriteName(icons[power]);
    ShowPart(Image_Sinsu, bActive);
    // Only one player can have each power, so it has one effect. That moves to whoever comes with it, also back into
    // view.
    const Ref<SceneObject> sign = &Image_Sinsu->Object();
    const Ref<EffectEndEvent> effect = effects.Get(power);
    if (bActive && effect) {
        effect->Object().SetParent(sign, Keep::Local);
    } else if (bActive) {
        // Noted under its power, so that the next bearer is given this effect instead of a second
        // one.
        effects.Set(power, Game().OutPoolEffect_UI_SinmulBuff(power, sign));
    } else if (effect && effect->Object().Parent() == sign) {
        // Reached only while the effect still hangs on this player's sign. If it has already moved
        // to another bearer, the end of the buff here must not take it from him.
        effect->PoolMe();
        effects.Remove(power);
    }
}

bool PC::CastleBuff_Check() {
    for (const auto& [sid, buff] : dicApplyBuff)
        if (SiegeRules::IsSiegeBuff(sid)) return true;
    return false;
}

void PC::SetWorldBangPa_RankTitle() {
    // The rank in Game() is that of the player's own character, so others don't get the title
    // here.
    const bool isFirst = myType == CharacterType::YOU && Game()._i32WorldBangPa_Rank == 1;
    if (isFirst) Image_Title->SetSpriteName("Icon_WorldBangpa1st");
    ShowPart(Image_Title, isFirst && !IsOnCastleMap() && !PkGrades::IsMurderer(tendecy));
}

void PC::AttackerMarkOnOff(bool bOn) {
    AttackerMark->SetActive(bOn);
}

void PC::SetSelfDefenseICon() {
    // The right ends by time, without a message from the server.
    auto& rights = Game()._FieldObjectManage->dic_SelfDefense;
    const float* end = rights.Find(unique);
    // The entry holds the time at which the right ends: 130 at time 100 leaves 30 seconds, after
    // which this method runs again, finds nothing left and removes entry and mark. No entry counts
    // as 0.
    const float left = end ? *end - Clock::RealTime() : 0;
    // Drops the timer of an earlier call, so that a prolonged right has one timer, set to its new
    // end.
    CancelDelayed("SetSelfDefenseICon");
    if (left > 0)
        After("SetSelfDefenseICon", left);
    else
        rights.Remove(unique);
    SelfDefensemark->SetActive(left > 0);
}

// --- Bars

void PC::Slider_Hp_Mp_Set_OnOff() {
    const bool on = myType == CharacterType::YOU && Settings::Convenience_CharacterHPBar.IsOn();
    ShowPart(Slider_Hp, on);
    ShowPart(Slider_Mp, on);
}

static const bool barsFollowSettings = News::Hears(Refresh::Settings, [] {
    if (const Ref<PC> own = OwnCharacter()) own->Slider_Hp_Mp_Set_OnOff();
});

void PC::SetHp() {
    // A change of life also moves the shield, which begins where the life ends, so both are drawn
    // together.
    SetShield();
}

// Life and shield share the bar, and together never exceed it.
void PC::SetShield() {
    const auto most = static_cast<float>(Game()._PlayData->_Stat.MaxHp());
    // Also keeps the divisions below from a maximum of 0.
    if (myType != CharacterType::YOU || most <= 0) return; // of others, the party's list tells the life
    float shield = static_cast<float>(currentShield) / most, life = static_cast<float>(currentHP) / most;
    // With 900 life and 300 shield of 1000, whole is 1.2 and the shield takes 0.3 / 1.2 = 0.25 of
    // the bar. With 500 and 200 it stays 1, and the shield takes 0.2.
    float whole = std::max(life + shield, 1.f);
    ShowPart(Fill_Shield, shield > 0);
    FillLifeBar(Fill_Hp, life, whole);
    // Read back from the life's picture, so FillLifeBar has to come first.
    float from = Fill_Hp->FillAmount();
    _Rect_Shield->SetAnchors({from, 0}, {from + shield / whole, 1});
    _Rect_Shield->SetAnchoredPosition({});
    // The anchors already give the shield its width, so its picture is filled completely.
    Fill_Shield->SetFillAmount(1);
}

void PC::SetMp() {
    const auto most = static_cast<float>(Game()._PlayData->_Stat.MaxMp());
    if (myType == CharacterType::YOU && most > 0) FillEnergyBar(Fill_Mp, static_cast<float>(currentMP) / most);
}

// --- Selection

bool PC::HasRingOfFriends() const {
    return isOurSide || IsShown(PartyMark);
}

void PC::ShowOutLine() {
    ForSockets(*this, [&](ModelSocket& socket) { socket.ClickObject(true, HasRingOfFriends()); });
    _bOutLine = true;
    // Fired last, so that listeners find _bOutLine already set.
    FieldNews::PlayerChosen.Fire(*this);
}

void PC::HideOutLine() {
    ForSockets(*this, [&](ModelSocket& socket) { socket.ClickObject(false, isOurSide); });
    _bOutLine = false;
    FieldNews::PlayerLetGo.Fire();
}

void PC::NameEdit() {
    // Done before the base class goes on, which then finds the title already hidden.
    if (AreCountersShown()) ShowPart(Text_MyungHo, false); // there is no room for both
    Character::NameEdit();
}
