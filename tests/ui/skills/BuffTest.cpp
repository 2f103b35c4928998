// Buffs: their icons in the bar of the main screen, and how they end.
#include "ui/skills/BuffFixture.h"

#include "engine/Preferences.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/TimeConvert.h"
#include "game/player/PlayData.h"
#include "game/records/AppliedStates.h"
#include "game/records/BuffRecords.h"
#include "game/records/Skills.h"
#include "protocol/Combat.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/enums/Combat.h"
#include "protocol/enums/World.h"
#include "tables/combat/TextData_BuffInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/buffs/BuffDetailUIContainer.h"
#include "ui/buffs/BuffInfoSmallIcon.h"
#include "ui/buffs/ListItem_Buff.h"
#include "ui/buffs/UICon_Buff.h"
#include "ui/hud/ListItem_PartyList.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"
#include "ui/quests/QuestTapCon.h"

using BuffTest = BuffFixture;

TEST_F(BuffTest, WhoHasJustMadeACharacterReadsWhatItsClassIsGoodAt) {
    me->_Job = JOB_TYPE::ARCHER;
    // SetBuffIcon is called by hand after each change, because setting the job or the flag is not
    // expected to redraw the bar by itself.
    bar->SetBuffIcon();
    EXPECT_FALSE(bar->BuffInfoSmallIcon_CharAblilty->Object().ActiveSelf());

    Game().bcharAblilty = true;
    bar->SetBuffIcon();
    EXPECT_TRUE(bar->BuffInfoSmallIcon_CharAblilty->Object().ActiveSelf());
    EXPECT_EQ("Job_Archer", bar->BuffInfoSmallIcon_CharAblilty->Image_Icon->SpriteName());
    OpenWindow();
    window->ClickMainTab(ToInt(BuffUITab::AdditionalEffect));
    EXPECT_EQ(List<std::string>{"궁수"}, Names());
    window->Listitem_Buff_CharAblilty->ClickListItem();
    EXPECT_TRUE(window->BuffDetailUIContainer_->Object().ActiveSelf());
}

// Two rules are at work: the kind decides the group, and within a group the later buff goes first.
// Eyes and Armour share a kind and Eyes came later, so it stands before Armour. Soup came before
// Eyes but belongs to no ordered kind, so it goes to the end.
TEST_F(BuffTest, StandsInTheBarByItsKind) {
    auto& rows = TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo;
    // Kinds of buffs: the bar begins with First, and has no order for the other.
    constexpr int First = 21, InNoOrder = 14;
    // The kinds are set in the loaded table before anything is put on, so that each icon finds its
    // place by them.
    rows[Incense]->iBuff_Type = First;
    rows[Soup]->iBuff_Type = InNoOrder;
    Put(Armour);
    Put(Soup);
    Put(Eyes);
    Put(Incense);
    EXPECT_EQ(Shown(), (List<int>{Incense, Eyes, Armour, Soup})) << "the newest is the first of its kind";
    // Four icons remain, not five: putting a buff on again moves its icon to the front of its kind
    // and adds no second one.
    Put(Armour); // puts the same buff on again
    EXPECT_EQ(Shown(), (List<int>{Incense, Armour, Eyes, Soup}));
    End(Armour);
    EXPECT_EQ(Shown(), (List<int>{Incense, Eyes, Soup}));
}

TEST_F(BuffTest, TheListOfThePartyShowsThoseOfItsMembers) {
    ListItem_PartyList& row = *manager->BaseScreenUI_->PartyTabUIContainer_->ListItem_PartyList_[0];
    // Buffs and harmful ones fill separate rows of icons, each from its own slot 0. That is why
    // Poison, though second, leaves Image_BuffIcon[1] dark and lights Image_DeBuffIcon[0].
    row.SetBuff(Eyes, true);
    row.SetBuff(Poison, true);
    EXPECT_TRUE(row.Image_BuffIcon[0]->Object().ActiveSelf());
    EXPECT_FALSE(row.Image_BuffIcon[1]->Object().ActiveSelf());
    EXPECT_TRUE(row.Image_DeBuffIcon[0]->Object().ActiveSelf());
    row.SetBuff(Eyes, false);
    EXPECT_FALSE(row.Image_BuffIcon[0]->Object().ActiveSelf());
}

// The list of the party is told the one or the other by the same message.
TEST_F(BuffTest, NoBuffHasTheNumberOfASkillThatGivesOne) {
    // The whole table is walked, so a new row that clashes is caught too, and the failure prints
    // its number. A buff whose number belongs to no skill counts as type 0 and passes.
    for (const auto& [buff, row] : TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo) {
        const auto* skill = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(buff, 1);
        const int type = skill ? ToInt(skill->_SkillBaseType) : 0;
        // A shared number is allowed as long as the skill gives neither a buff nor a debuff; the
        // mask looks at these two bits and ignores the others.
        EXPECT_EQ(type & (SkillBaseBit::Buff | SkillBaseBit::Debuff), 0) << buff;
    }
}

TEST_F(BuffTest, IconsTellHowMuchOfTheTimeIsOver) {
    constexpr int Gone = 4, More = 2; // seconds of the buff's ten
    Put(Armour, 10'000);
    // Start and end move back together, so the buff still lasts ten seconds but four of them are
    // over at once, without waiting for them.
    me->dicApplyBuff[Armour]->_fStartTime -= Gone;
    me->dicApplyBuff[Armour]->_fEndTime -= Gone;
    Wait(More);
    const Ref<Image> overlay = IconOf(Armour)->Image_Cool;
    // 4 seconds skipped and 2 waited make 6 of 10, so the cover is filled to 0.6. The tolerance of
    // 0.15 allows for 1.5 seconds of drift in the frames.
    EXPECT_NEAR(overlay->FillAmount(), 0.6, 0.15);
    EXPECT_TRUE(overlay->Object().ActiveInHierarchy());
}

TEST_F(BuffTest, AFreeIconIsUsedAgain) {
    Put(Armour);
    Put(Eyes);
    End(Armour);
    // Counted after Armour has ended: its icon is hidden but still a child of the grid. Poison has
    // to take that one, or the count would grow.
    const int icons = bar->GridLayoutGroup->ChildCount();
    Put(Poison);
    EXPECT_TRUE(Shown().Contains(Poison));
    EXPECT_EQ(bar->GridLayoutGroup->ChildCount(), icons);
}

TEST_F(BuffTest, AForcedPauseRunsOutAndAPictureStays) {
    constexpr int Number = 7;
    Put(Armour);
    const auto icon = IconOf(Armour);
    // Both fields now name one image, so what BuffForceCool does to the forced cover can be read
    // from the usual one.
    icon->Image_Cool_Force = icon->Image_Cool; // no layout has a second cover now
    icon->fForceCool = 1;
    // Three calls, not four. From a start of 1 they leave the cover half full, and the fourth call
    // below hides it.
    for (int quarter = 1; quarter < 4; ++quarter) icon->BuffForceCool();
    EXPECT_FLOAT_EQ(icon->Image_Cool_Force->FillAmount(), 0.5f);
    EXPECT_TRUE(icon->Image_Cool_Force->Object().ActiveSelf());
    icon->BuffForceCool();
    EXPECT_FALSE(icon->Image_Cool_Force->Object().ActiveSelf());

    // The icon that stood for Armour now holds a fixed picture under the number 7. Clear takes
    // Eyes away but has to leave this one.
    icon->SetBuffIcon_PS("VILLAINDEBUFFICON0001", Number);
    Put(Eyes);
    bar->Clear();
    EXPECT_EQ(Shown(), List<int>{Number});
    // A hidden icon is what a new buff would normally take over. Hiding this one by hand shows
    // that an icon with a fixed picture is passed over even then.
    icon->Object().SetActive(false);
    Put(Poison);
    EXPECT_EQ(icon->ID, Number) << "no other effect takes its icon";
}

TEST_F(BuffTest, StatesStandThereToo) {
    constexpr int Blind = 2, Curse = 6;
    // Plays the server's message about a state. The time is in milliseconds, and a time of 0 ends
    // the state, which the last part of the test uses.
    const auto arrives = [](int state, uint32_t who, uint32_t milliseconds) {
        SP_DEBUFF news;
        news.i32Debuff = state;
        news.uFieldUnique = who;
        news.uRemainTime = milliseconds;
        Arrives(news);
    };
    const Ref<Image>& dark = manager->BaseScreenUI_->Image_Blind;
    arrives(Blind, Me, 3000);
    arrives(Curse, Me, 60'000);
    arrives(Curse, Me + 1, 60'000); // somebody who has left the field
    // In the bar the newest state comes first; the window below lists the same two the other way
    // round, the oldest first.
    EXPECT_EQ(Shown(), (List<int>{Curse, Blind}));
    EXPECT_TRUE(dark->Object().ActiveSelf());
    OpenWindow();
    window->ClickMainTab(ToInt(BuffUITab::Debuff));
    App::RunFrames(2);
    EXPECT_EQ(Names(), (List<std::string>{"실명", "저주"}));
    EXPECT_EQ(RowOf("저주")->Text_Buff->GetText(), "받는 피해가 15% 늘어나고,\n무공 자동 사용이 멈춥니다.");
    // The last digit is left out because time has run since the state arrived: 00:50 to 00:59 all
    // pass.
    EXPECT_EQ(RowOf("저주")->Text_Time->GetText().substr(0, 4), "00:5");

    Wait(4); // the server doesn't tell that it ends
    // Blindness had 3 seconds and 4 have passed, so this check removes it, and the dark cover with
    // it. The curse has most of its 60 seconds left and stays.
    Game()._FieldObjectManage->CheckRemeveApplyBuff();
    EXPECT_FALSE(dark->Object().ActiveSelf());
    EXPECT_EQ(Names(), (List<std::string>{"저주"}));
    arrives(Curse, Me, 0);
    EXPECT_TRUE(Names().Empty());
    EXPECT_TRUE(Shown().Empty());
}

TEST_F(BuffTest, NobodyStaysStunnedForGood) {
    constexpr int Stun = 3031;
    // Asks the character itself and not the bar, since a stun that outlives its icon would still
    // hold the player.
    const auto isHeld = [&] { return me->HasDebuff(e_StateModifiers::Stun); };
    const auto stun = [&] {
        Put(Stun, 1400);
        EXPECT_TRUE(isHeld());
    };
    stun();
    Wait(2);
    // The stun lasts 1.4 seconds, so after 2 it is about 0.6 over. The check leaves that much room
    // for the server's own message; about 1.6 seconds over, after the next wait, it ends the stun
    // itself.
    Game()._FieldObjectManage->CheckRemeveApplyBuff();
    EXPECT_TRUE(isHeld()) << "its end may be on its way";
    Wait(1);
    Game()._FieldObjectManage->CheckRemeveApplyBuff();
    EXPECT_FALSE(isHeld());
    EXPECT_TRUE(Shown().Empty());
    // The stun is put on afresh before each of the other two ways out, so that each has something
    // to end.
    stun();
    End(Stun);
    EXPECT_FALSE(isHeld());
    stun();
    me->ClearApplyBuff(); // as when the player changes to another server
    EXPECT_FALSE(isHeld());
}

TEST_F(BuffTest, NoIconStaysWhenNobodyTellsOfTheEnd) {
    constexpr int Contract = 3311;
    Put(Armour, 1400);
    // Both get the same 1.4 seconds, so the difference at the end comes from the buff and not from
    // its time.
    Put(Contract, 1400);
    Wait(2);
    Game()._FieldObjectManage->CheckRemeveApplyBuff();
    EXPECT_TRUE(Shown().Contains(Armour)) << "its end may be on its way";
    Wait(1);
    Game()._FieldObjectManage->CheckRemeveApplyBuff();
    EXPECT_EQ(Shown(), List<int>{Contract}) << "only the server ends it";
}

TEST_F(BuffTest, StaysAboveTheQuestsHoweverManyThereAre) {
    // Corner 1 gives the upper edge of the quests and corner 0, below, the lower edge of an icon.
    // Y grows upwards, so the bar is clear of the quests while its lowest icon is not under this
    // value.
    const float quests = manager->BaseScreenUI_->questTapCon->Object().Rectangle()->WorldCorners()[1].Y;
    const auto lowest = [&] {
        // The layout needs a few frames to settle after icons come or go; measured sooner, the
        // places would be the old ones.
        App::RunFrames(3);
        float y = quests + 1000;
        for (const auto& icon : bar->Object().GetComponentsInChildren<BuffInfoSmallIcon>())
            y = std::min(y, icon->Object().Rectangle()->WorldCorners()[0].Y);
        return y;
    };
    Put(Armour);
    const float usual = IconOf(Armour)->Object().Rectangle()->Width();
    bar->SetSinsuIcon(Game()._PlayData->SinsuInfo);
    bar->SetTransformIcon(Game()._PlayData->TransformInfo);
    // With Armour this makes ten buffs, besides the two special icons set above, enough to crowd
    // the bar.
    const List<int> more{Eyes, Incense, Soup, Poison, 2031, 2041, 2051, 2061, 2071};
    for (int buff : more) Put(buff);
    EXPECT_GE(lowest(), quests - 0.5f);
    for (int buff : more) End(buff);
    EXPECT_GE(lowest(), quests);
    // Whatever the bar does to make room has to be undone once the crowd is gone, so the width is
    // compared exactly.
    EXPECT_EQ(IconOf(Armour)->Object().Rectangle()->Width(), usual);
}

TEST_F(BuffTest, ShowsWhoeverIsCalledAlsoOnAScreenThatWasMadeLater) {
    csSinsu_ApplyInfo& called = *Game()._PlayData->SinsuInfo;
    // The end lies ahead in both rounds, so the index alone decides: 1 shows the icon, and 0 has
    // to hide it again.
    called._fEndTime = TimeConvert::realtimeSinceStartup_FromUnixEpoch() + 100;
    for (const int guardian : {1, 0}) {
        called._i32SinsuIndex = guardian;
        Game().AllBuffCheck(); // as on the first map
        EXPECT_EQ(IsShown(bar->BuffInfoSmallIcon_SinSu), guardian != 0);
    }
}

TEST_F(BuffTest, RemembersThatItIsFolded) {
    bar->SetHide();
    EXPECT_TRUE(bar->GridLayoutGroup->ActiveInHierarchy());
    // Each tap turns the folding round. The first one must also store 1 under "BuffHide", as this
    // is what can be read back later.
    ASSERT_TRUE(Tap(bar->Image_Hide->Object().Parent()));
    EXPECT_FALSE(bar->GridLayoutGroup->ActiveInHierarchy());
    EXPECT_EQ(Preferences().GetInt("BuffHide"), 1);
    ASSERT_TRUE(Tap(bar->Image_Hide->Object().Parent()));
    EXPECT_TRUE(bar->GridLayoutGroup->ActiveInHierarchy());
}

TEST_F(BuffTest, ShowsDotsForLastingEffects) {
    // Redraws the bar before looking, so each answer reflects the state as it is at that moment.
    const auto dots = [this] {
        bar->SetBuffIcon();
        return bar->BuffInfoSmallIcon_AddEffect->Object().ActiveSelf();
    };
    // Skills held from the start could bring the dots by themselves, so the list is emptied first.
    Game().holdSkill.Clear();
    EXPECT_FALSE(dots());
    constexpr int Blow = 1101;
    const auto skill = Learn(Blow);
    // Knowing a skill is not enough: the dots wait for a proficiency above 0. It is set back to 0
    // later so that listSuJibAttain is the only cause left.
    EXPECT_FALSE(dots());
    skill->iSkillProficiencyLevel = 1;
    EXPECT_TRUE(dots());
    skill->iSkillProficiencyLevel = 0;
    Game().listSuJibAttain.Add(1);
    EXPECT_TRUE(dots());
}

TEST_F(BuffTest, ShowsDotsOnceAPartOfARelicIsRestored) {
    Game().holdSkill.Clear();
    bar->SetBuffIcon();
    const SceneObject& dots = bar->BuffInfoSmallIcon_AddEffect->Object();
    EXPECT_FALSE(dots.ActiveSelf());
    SP_RELICS_OPEN restored;
    restored.i32RelicsIndex = restored.i32RelicsOption = 1;
    // SetBuffIcon isn't called after this: the message itself has to make the bar draw the dots.
    Arrives(restored);
    EXPECT_TRUE(dots.ActiveSelf());
}

TEST_F(BuffTest, ShowsThePenaltyOfAVillainUntilItEnds) {
    csBuff_Villain& penalty = *Game()._PlayData->_VillainDebuff;
    const auto timeIsShown = [this] { return bar->buffInfoSmallIcon_TendencyRemain->Object().ActiveSelf(); };
    penalty._i32Index = 1;
    penalty.Lasts(60'000, false);
    Game().AllBuffCheck();
    EXPECT_EQ(bar->BuffInfoSmallIcon_Villain->SpriteName(), "VILLAINDEBUFFICON0001");
    EXPECT_TRUE(timeIsShown());
    // The penalty's minute is not over yet; an index of 0 ends it all the same, and both the
    // picture and the time have to go.
    penalty._i32Index = 0;
    Game().AllBuffCheck();
    EXPECT_FALSE(bar->BuffInfoSmallIcon_Villain->Object().ActiveSelf() || timeIsShown());
}

TEST_F(BuffTest, OneIncenseTakesThePlaceOfAnother) {
    constexpr int OfTraining = 2071, OfFortune = 2072, Rice = 2301;
    me->_Job = JOB_TYPE::SWORDMAN;
    // Sent is cleared after the item is in the bag, so that what is found afterwards comes from
    // this use alone. The frames let the question open.
    const auto use = [this](int item) {
        const uint64_t unique = OwnSome(item, 5)->unique;
        Sent().Clear();
        Game().networkMain->SendItemUse_New(item, unique, false, 1, 0);
        App::RunFrames(5);
    };
    const auto question = [this] { return manager->Find<UICon_ConfirmWin_Type1>(Kind::UICon_Confirm_Type1); };
    use(OfTraining);
    EXPECT_EQ(Sent<CP_ItemUse>().ItemIndex, OfTraining);
    // Stands for the server's answer: from here on an incense is at work, and using another one
    // has to ask first.
    Put(Incense);

    use(OfTraining);
    EXPECT_TRUE(Sent().Empty());
    ASSERT_TRUE(question());
    EXPECT_EQ(question()->Text_Content1->GetText(), GameMain::GetTranslationFile("UI.ConFirm.ShortOverLap"));
    // The right button agrees, as the check on the second incense shows. Whatever it sends here is
    // cleared by the next use.
    question()->Click_RightBtn();

    use(OfFortune);
    EXPECT_TRUE(Sent().Empty());
    // The question names the incense that would be lost, not the one just used.
    EXPECT_NE(question()->Text_Content1->GetText().find(Row(OfTraining).strItem_Name), std::string::npos);
    question()->Click_RightBtn();
    EXPECT_EQ(Sent<CP_ItemUse>().ItemIndex, OfFortune);

    use(Rice); // rice has no effect on buffs
    EXPECT_EQ(Sent<CP_ItemUse>().ItemIndex, Rice);
    End(Incense);
    use(OfTraining);
    EXPECT_EQ(Sent<CP_ItemUse>().ItemIndex, OfTraining);
}
