// What the main screen does when a character enters the game, and on every map. How it follows changes in between is in
// BaseScreenUI_News.cpp.
#include "ui/hud/BaseScreenUI.h"

#include "engine/template/Optional.h"
#include "engine/template/Templates.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "engine/world/Animation.h"
#include "engine/world/ParticleSystem.h"
#include "game/ClientInfo.h"
#include "game/player/PlayData.h"
#include "game/records/QuestRecords.h"
#include "game/rules/TutorialRules.h"
#include "game/state/NewSkills.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Clans.h"
#include "protocol/Quests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_BaseScreenMenu.h"
#include "tables/TextData_Define.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/buffs/BuffInfoManager.h"
#include "ui/castles/siege/Castle_FindPath.h"
#include "ui/castles/siege/Sinmul_HitAnimation.h"
#include "ui/chat/MiniChattingUIContainer.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/dungeons/BSUI_TimeOut.h"
#include "ui/events/Button_QuizWarp.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/CoolTimeCon.h"
#include "ui/framework/widgets/CoolTimeImage.h"
#include "ui/framework/widgets/LevelUpUIEffect.h"
#include "ui/framework/widgets/Quest_TimeLimit.h"
#include "ui/framework/widgets/SimpleNamingCon.h"
#include "ui/framework/widgets/SimpleSlider_Cool.h"
#include "ui/framework/widgets/SystemInfoManager.h"
#include "ui/framework/widgets/WaitAndFadeInOut_CanvasGroup.h"
#include "ui/growth/BaseScreenGrowth.h"
#include "ui/growth/awakening/BaseScreenCon_Awake.h"
#include "ui/hud/BadgeManager_New.h"
#include "ui/hud/Interact_Button_ManageMent.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "ui/hud/QuestLock.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/hud/SimpleStatInfo.h"
#include "ui/hud/SliderMoveEff.h"
#include "ui/items/PresetUI.h"
#include "ui/maps/MiniMap.h"
#include "ui/maps/UICon_Minimap.h"
#include "ui/quests/Npc_Reserch.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/quests/UICon_Request.h"
#include "ui/settings/BaseScreenKeyGuide.h"
#include "world/PC.h"
#include "world/camera/SceneCameras.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// clang-format off
COMPONENT(BaseScreenUI, UICon,
    FIELDS(
        // BaseScreenUI.h
        KeyGuide, BadgeManager, MiniMap_, _UICon_Minimap, questTapCon, Npc_Reserch_, Queste_TimeLimit,
        PartyTabUIContainer_, MiniChattingUIContainer_, BuffInfoManager_, SystemInfoManager_, BSUI_TimeOut_,
        BSUI_DugeonInfo_, simpleStatInfo, QuickSlotUIContainer_, Interact_Button_ManageMent_, _LevelUpUIEffect,
        _Text_MapName, Image_Blind, Button_MiniMap, Image_MiniMap, Go_Level, Anim_MiniMap, Anim_Power, rect_MiniMapCon,
        Obj_CurrentPower, _SoulFire_UIEff, Text_CurrentPower, Text_UpDownValue, _SoulFireText, _SoulFireButtonImage,
        _HorseButtonCool, castle_FindPath,
        // GoodsBar.h
        Image_LeftCoin, Image_RightCoin, Image_SpecialCoin, Text_LeftCoin, Text_RightCoin, Text_SpecialCoin,
        Text_MoneyPlus_Anim, _SpecialCoinCon, objETCGoldCon, Tr_Button_EtcGold_Icon_Down, Anim_MoneyUp, Image_EventCost,
        Text_EventCostNames, Text_EventCost, SuhoCoinIcon, Text_Coin, Text_Silver, Text_Gold, Text_Mileage, Text_Merits,
        Text_Heughyeolgong, Text_BangPaCoin, Text_JungbulCoin, Text_AwakeCoin, Text_SuhoEXP, Text_Hwanghyeolgong,
        GoodsConParent, UI_SaveMode_GoldCon, TopUI_Left_SaveModeParent, UI_SaveMode_TopUI_LeftCon,
        BotUI_Left_SaveModeParent, UI_SaveMode_BotUI_LeftCon, CharInfoBtn,
        // PotionButtons.h
        objHPAutoEff, objHPUseEff, objMPAutoEff, objMPUseEff, Image_HPPotionEff, Image_MPPotionEff, Image_NotHpPotion,
        Image_NotMpPotion, Image_Select_Hp, Image_Select_Mp, Image_HpPotion, Image_MpPotion, Image_InvenWeight,
        Text_HpPotion, Text_MpPotion, Text_InvenWeight, Image_HpCool, Image_MpCool,
        // ActionButtons.h
        Toggle_Auto, Toggle_Attack, Toggle_LifeAction, Button_Type2_PickUp, Text_AutoBattle, Text_InvisibleMode,
        Text_AutoQuest, Image_Icon_Auto, Image_AutoBattleRangeButton_Setting, QuestIconImg, Image_Attack,
        Image_LifeAction, Image_PickUpToggle, Image_PK, Image_Bg_Auto, objAutoOnEff, Image_Bg_AutoQuest, QuestAutoEff,
        Image_PKBg, objPKOnEff, QuestAutoGuage, _AttackBtnEff, Button_LifeAction, Button_Pk, simpleSlider_PKCool,
        Text_PKCoolTime, ClickEffect, ClickEffect_Particle, vec_InSide, vec_OutSide,
        // MainMenu.h
        MenuCon, _MenuList_ParentCon, Button_Munpa, Button_Help, Button_Chat, Obj_GuideQuestButton, GyeongmaekObject,
        RequestObject, SuhoIcon, Button_Restore, Obj_AutoDecomp, _OffMenuBtn, Menu_Skill,
        // ContentOffers.h
        _Button_LevelContent,
        // LevelBar.h
        Text_Lv, sliderMoveEff_Stats, LevelStat, MultyStat, _Eff_LevelUp, Button_Offlinemode,
        // CharacterCorner.h
        Image_Charface, Image_MoveType, Image_EightStone, Text_GroupJob, Text_Grade, Text_Job, Text_Sex, Text_DestPos,
        // TestSwitches.h
        Image_TestBtnCon, TestButtonCon,
        // UnderMouse.h
        ExplicitMouseOverObjs,
        // SiegePanel.h
        Btn_Siege, Castle_GateTab, Castle_SinmulTab, Img_Siege, Image_SouthCastleGate, Image_EastCastleGate,
        Image_NorthCastleGate, Text_Siege, Text_SiegeTab, Text_SiegeTab_RemainTime, Text_CastleGateName,
        Text_CastleGateTab, Text_CastleSinmulTab, Text_CastleReserchTab, Slider_SouthCastleGateHp,
        Slider_EastCastleGateHp, Slider_NorthCastleGateHp, Slider_SinmulHp, Text_SinmulBuff_Char, Image_SinmulBuff_Char,
        questTanCon_Child_Castle, HitAnimation,
        // CastleTaking.h
        OccupyCon, SiegeTarget, Image_MunpaMark, image_SiegeTarget, Text_CastleOccupy, Text_SiegeTimer,
        Text_SiegeTarget, Slider_CastleOccupy, rect_SiegeOccupyTextCon, rect_SiegeOccupyCon,
        // FreeForAll.h
        Go_Free_For_All_RemainCon, Text_FreeForAll_RemainTime,
        // EntranceButtons.h
        Button_CastleOpen, _CastleWarpCon, _WorldCastleDday, Button_BossRaid, Button_Union, _Obj_WorldBangPaBoss_HP,
        _TextCastleQuickTitle, _TextCastleQuickTime, _TextCastleDday_Title, _Text_WorldCastleDday, Text_BossRaidTime,
        Text_UnionText, Text_UnionTime, _Text_BossName, _Text_HP_Per, _Image_WorldBoss_HP),
    ACTIONS(
        // BaseScreenUI.h
        ClickMinmapOpen, CashStroeClick, AutoBattleRangeClick, SaveModeClick, ClickHorseButton, ClickSoulFireButton,
        // GoodsBar.h
        ShowGoldIcon,
        // PotionButtons.h
        ClickHpPotion, ClickMpPotion,
        // ActionButtons.h
        AutoChanged, ClickAutoQuest, ClickAttackButton, ClickLifeActionButton, ClickItemPickUp, ClickPK, PkCool_Test,
        ClickCameraSmooth, InvokeAttackBtnOff,
        // MainMenu.h
        Click_MainMenu, UIOpen, UIOpenIndex, WorldBlockSetting,
        // ContentOffers.h
        ClickOpenContent,
        // LevelBar.h
        SetExpObj, ClickOfflinemode, OfflineTimeProcess,
        // CharacterCorner.h
        ChangeEightStone,
        // TestSwitches.h
        Click_GroupJob, Click_Grade, Click_Job, Click_Sex, Click_MoveType, Move_TypeReSet, ClickTestButtonCon,
        ClickFrameTest,
        // SiegePanel.h
        SiegeTime_Set, SiegeTabStart_TimeProcess, DelayMsg, OnClickCastle_Escape, CurCastleWar_State, TestCastleMsg,
        // CastleTaking.h
        OccupyTime_Start, OccupyCon_Active,
        // FreeForAll.h
        Free_For_All_RemainTime_InvokeRepeating, Set_ExpainActive, OnClickFree_For_All_Expain,
        Free_For_All_ActiveControl,
        // EntranceButtons.h
        CastleQuickTimeProcess, CastleDdayProcess, WorldCastleDdayProcess, BossRaidEnteranceTimeProcess, OffWorldBossUI,
        ClickCastleOpen, CastleOpen, ClickBossRaid, ClickUnionDungeon, ClickWorldCastleDday))
// clang-format on
// The save mode takes nothing from the lower left.
OPTIONAL(BaseScreenUI, BotUI_Left_SaveModeParent, UI_SaveMode_BotUI_LeftCon)
// Clips of the attack button can end its glow, and a siege panel can have a third tab.
OPTIONAL(BaseScreenUI, InvokeAttackBtnOff, Text_CastleReserchTab)

Ref<BaseScreenUI> MainScreen() {
    // Null as long as there is no UIManager, so callers have to test the result.
    return UIManager::instance ? UIManager::instance->BaseScreenUI_ : nullptr;
}

// --- Its making

// A control with a lock gets a second press handler, which explains the lock. StoryLocks switches one of the two on.
static void ReadLocks(BaseScreenUI& screen) {
    // The argument true also brings in controls that are hidden at the moment, which can be locked
    // just as well.
    for (const Ref<QuestLock>& lock : screen.Object().GetComponentsInChildren<QuestLock>(true)) {
        const Ref<SceneObject> control = &lock->Object();
        // The condition is noted for the control even if it has no Button. Such a control is still
        // known as locked and merely lacks the press handler added below.
        screen.dic_UiObjs.Set(control, lock->Until);
        const Ref<Button> button = control->GetComponent<Button>();
        if (!button) continue;
        // The handler holds the control itself and not the lock, because the explanation is looked
        // up by the control.
        button->OnClick.Add([control] { UIManager::instance->UIOpenExpain(control); });
        // The explanation starts switched off, so a press does just its usual work until a lock is
        // found to apply.
        button->OnClick.SetEnabled(QuestLock::Explains, false);
    }
}

// Prepares what has to be in place before a character is known: signs that start hidden, handlers,
// locks and the growth part. That part comes last because a missing layout ends the method early,
// so a step added below it would be skipped along with it.
void BaseScreenUI::Created() {
    for (const Ref<Text>& sign : {Text_AutoBattle, Text_AutoQuest, Text_InvisibleMode}) ShowSign(sign, false);
    // The picture follows the toggle's state from the start. Without the toggle it is switched
    // off.
    if (Image_PickUpToggle) Image_PickUpToggle->SetEnabled(Button_Type2_PickUp && Button_Type2_PickUp->IsOn());
    // The clip hides its own object at its end, so the text doesn't stay on the screen after the
    // movement.
    if (Anim_MoneyUp) Anim_MoneyUp->Ended.Add([this] { ShowPart(Anim_MoneyUp, false); });
    ReadLocks(*this);
    // The layout may be absent. Then the awakening and training parts aren't set here, and whoever
    // uses them must expect that.
    if (!Templates::FindLayout("BaseScreenGrowth")) return;
    const Ref<BaseScreenGrowth> growth = Templates::Make<BaseScreenGrowth>("BaseScreenGrowth", &Object());
    // Moves the new part to the menu's place in the order of siblings, instead of leaving it where
    // Make has put it.
    if (MenuCon) growth->Object().SetSiblingIndex(MenuCon->SiblingIndex());
    _baseScreenCon_Awake = growth->Awakenings;
    bSUI_TrainingInfo = growth->Training;
}

// --- Once for a character

static const TextData_Define& Defines() {
    return TextDataHolder::GetTextData_Define();
}

// The table lists the buttons of the menu. A button is shown if it has this place there.
static bool IsInMenu(int place, const std::string& name) {
    // A place without a row gives null, and its button is hidden.
    const _TextData_BaseScreenMenu* row =
        TextDataHolder::GetTextData_BaseScreenMenu().m_dicTextData_BaseScreenMenu.Get(place);
    // The place alone isn't enough. If the table names another button for this place, this one
    // stays hidden, so reordering the layout means changing the table too.
    return row && row->strMenu_Name == name;
}

static void SetUpMenu(BaseScreenUI& screen) {
    const Ref<SceneObject>& entries = screen._MenuList_ParentCon;
    // The test of entries stands in the loop's condition, so a layout without the list skips the
    // loop but still reaches the step for CBT_MODE below.
    for (int i = 0; entries && i < entries->ChildCount(); ++i) {
        const Ref<SceneObject> button = entries->Child(i);
        // Children count from 0 and places in the table from 1, so the first child is compared
        // with row 1 and the fifth with row 5.
        button->SetActive(IsInMenu(i + 1, button->Name()));
    }
    // What counts is that the table has this name, not which value it gives. The step comes after
    // the loop, as it has to be able to hide buttons that the loop has just shown.
    if (Defines().Has("CBT_MODE"))
        for (const Ref<SceneObject>& button : screen._OffMenuBtn) button->SetActive(false);
}

static void BeginOnOwnServer(const BaseScreenUI& screen) {
    // After changing servers another tab may be open.
    if (screen.questTapCon) {
        screen.questTapCon->OnOff(true);
        screen.questTapCon->ShowTab(QuestTapCon::QuestTab);
    }
    // This method isn't called on a world server, so the floor keeps its value there.
    Game().iForsakenLand_CurFloor = 0;
}

// What windows show of this character. Servers are used to this order. A new feature needs no line here: it can ask
// when GameMain::MapEntered tells of the first map.
static void AskForCharacter() {
    NetworkMain& server = *Game().networkMain;
    server.GetSuJibInfo();
    server.GetBlockList();
    // Settings are sent only if there are some, so an empty set isn't passed on as the player's
    // choice.
    if (!Game().uSettings.Empty()) server.SaveSetting();
    // The world server isn't asked for events. The other requests here go out on both kinds of
    // server, apart from the settings above.
    if (!Game().IsWorldServer()) server.GetEventList();
    server.GetDogamInfo();
    server.GetRestoreData();
    server.SendChronicleList();
    server.SendFunctionalCountRefresh();
    server.GetMunpaInfo();
    server.BangPa_MissionList_Request();
    server.SendGuildArmory(CP_GUILD_ARMORY::Tell, 0);
    Game().dic_RegistRequestData.Clear(); // the player may have had another character before
    UICon_Request::Request_To_Server_AllRequestData(false);
    server.GetMunpaMemberList();
    server.SendGuideQuest(CP_GUIDE_QUEST::AllWeeks, CP_GUIDE_QUEST::NoReward);
}

// The order of these steps doesn't matter.
void BaseScreenUI::UIInit_FirstTimeOnly() {
    GameMain& game = Game();
    UIManager& windows = *UIManager::instance;
    AskForCharacter();
    // All three conditions must hold. If the window is missing, the flag becomes false and the
    // window isn't asked.
    bMiniMapActive = _UICon_Minimap && _UICon_Minimap->CheckMinimapUseable() && bMySelectOpen;
    SetUpMenu(*this);
    // As with CBT_MODE, the mere presence of the name hides the button.
    if (Defines().Has("BangPaButtonHide")) ShowPart(Button_Munpa, false);
    if (IOS_Review_Check()) ShowPart(Button_Help, false);
    if (BuffInfoManager_) {
        BuffInfoManager_->SetHide();
        BuffInfoManager_->SetPassiveSkill();
    }
    game.AllBuffCheck();
    // The search includes hidden children, so the presets are brought up to date even while their
    // part is closed.
    if (const auto presets = Object().GetComponentInChildren<PresetUI>(true)) presets->UpdatePreset();
    // This just orders the check. The dots are looked at in the next pass, when the steps below
    // have run as well.
    if (BadgeManager) BadgeManager->LookAtAll();
    if (Npc_Reserch_) Npc_Reserch_->SetSearch();
    ShowPart(QuickSlotUIContainer_, true);
    windows.SetAutoSaveMode();
    windows.SetHitAlarm();
    if (!game.IsWorldServer()) BeginOnOwnServer(*this);
    // Passes true while the main quest is one from before the end of the tutorial. A character
    // without a main quest gets false, and the test for it must come first because the quest is
    // read right after.
    SceneCameras::PostProcess_Change(game.mainQuest && IsBeforeTutorialEnd(game.mainQuest->iQuestIndex));
}

bool BaseScreenUI::IOS_Review_Check() {
    return Client().IOSReview;
}

// --- On every map

// On some maps players are meant to fight each other, so this switches their fights on. Elsewhere they have a button
// for it.
static void SetUpFights(const BaseScreenUI& screen) {
    // Two kinds of map are meant for fights, the castle maps and the contest of clans. They are
    // kept apart because the contest also decides about the button below, while a castle map
    // leaves it alone.
    const bool isContest = IsOnMap(enum_MapType::WorldBangPa), isMeant = IsOnCastleMap() || isContest;
    // Asked for only while the mode is off, so going from one such map to the next with the mode
    // on sends nothing.
    if (isMeant && !Game().bPkMode()) Game().networkMain->SavePkSetting();
    if (IsOnCastleMap()) return; // the button stays as it was

    // Who comes straight from a siege has the button in the contest of clans, too. The siege is only forgotten after
    // this, when GameMain::MapEntered tells of the map.
    const bool hasButton = !isContest || Game().signBoardCheck;
    // On an ordinary map isContest is false, so the button is shown. In the contest it is shown if
    // signBoardCheck is still set and hidden if not.
    ShowPart(screen.Button_Pk, hasButton);
    // The key guide gets the same value as the button, so the two can't disagree about whether
    // fights can be switched here.
    if (screen.KeyGuide) screen.KeyGuide->SetPkEnable(hasButton);
}
// On a castle's map, shows whose power was taken.
static void ShowTakenPowers(const BaseScreenUI& screen) {
    const Ref<Castle_FindPath>& signs = screen.castle_FindPath;
    if (!signs) return;
    // Signs from an earlier castle map may still be showing, so they are hidden on other maps
    // instead of just being left alone.
    if (!IsOnCastleMap()) return signs->HideTaken();
    // A search for a path that is still going on is ended before the signs are shown anew.
    signs->CancelFindPath();
    signs->ShowTaken();
}

// Shows what only some maps have, and hides it elsewhere. A siege also has an icon in the field.
static void ShowPartsOfMap(BaseScreenUI& screen) {
    // The button may have been hidden by an earlier map, so the search has to include inactive
    // children. Otherwise it wouldn't be found again when the quiz map is entered.
    ShowPart(screen.Object().GetComponentInChildren<Button_QuizWarp>(true), IsOnMap(enum_MapType::QuizMap));
    screen.ShowSiegeHere();
}

// Runs in four stages that build on each other: the place and its parts, then clearing away what
// the last map left, then the character's own values, then the buttons. Much is set again even if
// it hasn't changed, because the screen outlives the map. A new step belongs to the stage whose
// results it needs, and one that hides a button for the map belongs after BaseUIActiveController.
void BaseScreenUI::Init(const Vector2& tile) {
    // The stages below describe the player's own character, so without one the screen is left
    // entirely as it was.
    if (!OwnCharacter()) return;
    // The fraction is cut off and not rounded, so a position of 12.9 and 7.2 is told as tile 12
    // and 7. Rounding would name the neighbouring tile in the second half of a tile.
    TellOwnTile({TruncateToInt<int>(tile.X), TruncateToInt<int>(tile.Y)});
    ShowPartsOfMap(*this);
    if (BSUI_DugeonInfo_) BSUI_DugeonInfo_->MapCheck();

    // What the last map has left open.
    if (IsShown(MenuCon)) Click_MainMenu();
    SetTestButtonCon(true);
    if (UIManager::instance->SimpleNamingCon_) UIManager::instance->SimpleNamingCon_->SimpleExplainOff();
    ShowPart(QuestAutoGuage, false);
    // Puts the panel back to its full size, whatever scale it had on the last map.
    if (UI_SaveMode_TopUI_LeftCon) UI_SaveMode_TopUI_LeftCon->SetLocalScale(Vector3::One);

    // What the character is, has and does.
    if (questTapCon) questTapCon->Update_QuestCon();
    SetUI_Char();
    SetUI_PCMoveType();
    UpdateBaseScreenUI();
    InitPotion();
    SetCoin();
    SetExp();
    InitEightstoneSet();

    // Which buttons there are: first by his story, then by the map, which can hide some of them.
    SetTutorial();
    // SetTutorial has to run before this, as it brings the tutorial data up to the current quest.
    // SetUpFights comes after it and so has the last word on the button for fights.
    UIManager::instance->BaseUIActiveController();
    SetUpFights(*this);
    ShowTakenPowers(*this);
    // Two settings switch the minimap off here, Close and NonClickable, and other values switch it
    // on. Without an inner map the minimap keeps its state.
    if (const InnerMapInfo* place = CurrentInnerMap())
        ActiveControlMiniMap(place->MiniMapUse != enum_MiniMapUse::Close &&
                             place->MiniMapUse != enum_MiniMapUse::NonClickable);
    ShowNextSiege();
}

void BaseScreenUI::SetTutorial() {
    GameMain& game = Game();
    if (!game.tutorialData) return;
    // Without a main quest the index is 0. The second index goes back to 0 as well, and since Init
    // calls this on every map, a step reached within a quest doesn't carry over to the next map.
    game.tutorialData->iTutorialIndex = game.mainQuest ? game.mainQuest->iQuestIndex : 0;
    game.tutorialData->iTutorialSubIndex = 0;
}

void BaseScreenUI::ShowMapName(const std::string& name) {
    const Ref<Text> label = _Text_MapName ? _Text_MapName->_MapNameText : nullptr;
    // A name that already stands in the label isn't played again. While the screen is hidden, the
    // method leaves before storing the name, so a later call with the same name can still show it.
    if (!label || label->GetText() == name || !Object().ActiveInHierarchy()) return;
    label->SetText(name);
    // The object is switched on before the fade starts, since a fade on a hidden object couldn't
    // be seen.
    _Text_MapName->Object().SetActive(true);
    _Text_MapName->StartFadeInOut();
}

// --- Shortcuts and stats

void BaseScreenUI::UpdateBaseScreenUI() {
    if (QuickSlotUIContainer_) QuickSlotUIContainer_->SetSlot();
    // The stats have a method of their own, so they can be refreshed without setting the shortcuts
    // again.
    SimpleStatUpdate();
}

void BaseScreenUI::SimpleStatUpdate() {
    if (simpleStatInfo) simpleStatInfo->UpdateInfo();
}

void BaseScreenUI::OnSkillRemove(int skillIndex, bool isOfAwakening) {
    if (!QuickSlotUIContainer_) return;
    // A skill of an awakening is first taken out of its shortcut by its index. For other skills
    // the refresh by SetSlot is the only step.
    if (isOfAwakening) QuickSlotUIContainer_->QuickSlotSkillEmpty(skillIndex);
    // Has to come after the removal, so that the shortcuts are set from what is left.
    QuickSlotUIContainer_->SetSlot();
}
// The handler is added while the program's static data is being set up, and the variable exists
// just to make that happen. No screen exists at that time, so the handler looks one up each time
// it is called instead of holding one.
static const int shortcutsLoseSkills = NewSkills::Told.Add([](SkillNews what, int skill) {
    // Other news about skills takes nothing away, so the shortcuts stay as they are.
    if (what != SkillNews::Lost) return;
    const Ref<BaseScreenUI> screen = MainScreen();
    const auto* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill);
    // Without a main screen there are no shortcuts to clear, and without a row it isn't known
    // whether the skill is of an awakening. In both cases nothing happens.
    if (screen && row) screen->OnSkillRemove(skill, row->IsAwakening());
});
