/*
 * Runs the screen shown during power saving: what the character has gained, where it is, when it
 * died, and the time, battery and network. SaveModeStart sets the sums to zero, fills the texts
 * and starts three routines that keep battery, running time and clock up to date. Gains, deaths
 * and changes of place come in through handlers registered at program start, which pass them on
 * only while the mode is on. Leaving goes through the UIManager, and Disabled gives the canvas its
 * usual fit back.
 */
#include "ui/settings/SaveModeCon.h"

#include "engine/Device.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "game/Gains.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/Maps.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/combat/TextData_ExpInfo.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/SafeArea.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/ConnectionSign.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/dialogs/OfflineDialogs.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(SaveModeCon, Component,
          FIELDS(GridLayoutGroup_Item, list_ListItem_SaveModeItem, interval, Text_MapName, Text_Time, Text_CurrentDay,
                 Text_CurrentTime, Text_EarnCoin, Text_EarnExp, Text_DieTime, Text_DungeonTime, Text_Offline,
                 Text_WhenOffline, _itemNameText, _touchBlocker, Image_BG, Image_Offline, Image_BatteryFill,
                 Image_WifiOrLte, Button_OfflineMode, SaveModeUICon, SaveModeUILeftCon, ActionButtonParent,
                 MainMenuParent, LeftIconParent),
          ACTIONS(ClickOfflineMode, SaveModeEnd, RemoveClickItem))

// None while power saving is off.
static Ref<SaveModeCon> DarkScreen() {
    // The manager is tested first, since the handlers below are registered before there is one.
    return UIManager::instance && Game().SaveModeCheck ? UIManager::instance->UI_SaveMode_SaveModeCon : nullptr;
}
// What is earned while the mode is off isn't counted, so the sum covers this stay only. The same
// holds for the handlers that follow.
static const int earnsInTheDark = Gains::Coins.Add([](int64_t coins) {
    if (const Ref<SaveModeCon> dark = DarkScreen()) dark->AddMoney(coins);
});
static const int learnsInTheDark = Gains::Exp.Add([](float exp) {
    if (const Ref<SaveModeCon> dark = DarkScreen()) dark->AddExp(exp);
});
static const int findsInTheDark = Gains::Things.Add([](int item, int) {
    if (const Ref<SaveModeCon> dark = DarkScreen()) dark->GetItem(item, false);
});

static const int diesInTheDark = FieldNews::OwnCharacterDies.Add([] {
    if (const Ref<SaveModeCon> dark = DarkScreen()) dark->SetDie();
});

// Must run each time the mode begins, as it clears what the last stay has left: the sums, the time
// of death and the running time.
void SaveModeCon::SaveModeStart() {
    SetSafeArea(true);
    Start(UpdateBatteryStatus());
    HideItems();
    ConnectionSign::ShowKind(Image_WifiOrLte);
    const Ref<PC> own = OwnCharacter();
    const _TextData_ExpInfo* level =
        own ? TextDataHolder::GetTextData_ExpInfo().m_dicTextData_ExpInfo.Get(own->level) : nullptr;
    // Has to be known before SetExp below. Without an own character or a row for its level it is
    // 0, and the share is shown as 0.
    needExp = level ? static_cast<float>(level->iExp_NeedExp) : 0;
    earnExp = 0;
    earnMoney = 0;
    SetExp();
    SetMoney();
    // Otherwise UpdateUI would go on counting the death of an earlier stay.
    dieTime = std::nullopt;
    ShowPart(Text_DieTime, false);
    SetMapName(CurrentMap());
    activeTime = 0;
    // UpdateTimer waits a whole interval before it writes, so the label needs a text until then.
    WriteText(Text_Time, GameMain::GetAutoTranslate("SaveModeCon.SaveModeStart.106.26"));
    // The clock and the offline button are also set here at once, because their routine begins
    // with a pause.
    SetTime();
    SetOfflineObj();
    Start(UpdateTimer());
    Start(UpdateCurrentTimer());
}
void SaveModeCon::SaveModeEnd() {
    UIManager::instance->SetSaveMode(false);
}
void SaveModeCon::Disabled() {
    // GameMain may already be gone when the object is disabled; then the canvas is left alone.
    if (GameMain::Instance) SetSafeArea(false);
}

// --- What the character has gained

void SaveModeCon::AddMoney(int64_t coins) {
    earnMoney += coins;
    SetMoney();
}
void SaveModeCon::AddExp(float exp) {
    earnExp += exp;
    SetExp();
}
void SaveModeCon::SetMoney() {
    WriteText(Text_EarnCoin, MoneyText(earnMoney, enum_CostType::Coin));
}
// At the highest level needExp is 0.
void SaveModeCon::SetExp() {
    // The gain is shown as a share of what the level needs: 50 of 200 gives 0.25.
    WriteText(Text_EarnExp, ExpPartText(needExp > 0 ? earnExp / needExp : 0.f, {.Most = 4, .All = true}));
}

// For any other kind of ground the text is empty and the name of the place stands alone.
static std::string GroundText(enum_PVP ground) {
    switch (ground) {
    case enum_PVP::SafeGround: return Words("UI.SAVEMODE.CUR.LOCATION.STATE.1");
    case enum_PVP::NormalGround: return Words("UI.SAVEMODE.CUR.LOCATION.STATE.2");
    case enum_PVP::DangerGround: return Words("UI.SAVEMODE.CUR.LOCATION.STATE.3");
    case enum_PVP::DisputeGround: return Words("UI.SAVEMODE.CUR.LOCATION.STATE.4");
    }
    return "";
}
void SaveModeCon::SetMapName(const std::shared_ptr<MapInfo>& map) {
    const int number = Game().MyMapNum;
    // If the map is missing or doesn't know the number, the former name stays.
    if (map && map->InnerMapInfo_.Has(number)) {
        const InnerMapInfo& place = map->InnerMapInfo_[number];
        const std::string text = NamedText(Words("UI.PLAYER.CUR.LCOATION"), place.GetMapName(map->Index, number));
        WriteText(Text_MapName, text + GroundText(place.PVP));
    }
    // Time left belongs to the place just left, so it is hidden until SetRemainDungeonTime brings
    // a new one.
    ShowPart(Text_DungeonTime, false);
}
static const int placeIsNamedInTheDark = FieldNews::PlaceEntered.Add([](const InnerMapInfo&) {
    // The place that comes with the event isn't used; SetMapName finds it again by the map and the
    // current number.
    if (const Ref<SaveModeCon> dark = DarkScreen()) dark->SetMapName(CurrentMap());
});
void SaveModeCon::SetRemainDungeonTime(uint32_t dungeonRemainTime) {
    ShowPart(Text_DungeonTime, true);
    CountDown::Write(Text_DungeonTime, dungeonRemainTime,
                     GameMain::GetAutoTranslate("SaveModeCon.SetRemainDungeonTime.194.21") +
                         TimeLeftText(dungeonRemainTime, TimeForm::InWordsLeft));
}

// Either counts the time since the death, or tells when it was. A define decides which.
void SaveModeCon::SetDie() {
    // Without the label dieTime stays empty, which keeps WriteDeath, where the label isn't tested,
    // from being called by UpdateUI.
    if (!Text_DieTime) return;
    ShowPart(Text_DieTime, true);
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    // A missing define counts like "0": the moment of death is written once, and as dieTime stays
    // empty, UpdateUI never overwrites it.
    if (defines.Has("SaveMode_DieTimeOption") && defines.Value("SaveMode_DieTimeOption") != "0") {
        dieTime = 0;
        WriteDeath();
    } else {
        Text_DieTime->SetText(GameMain::GetAutoTranslate("SaveModeCon.SetDie.233.29") +
                              DateTimeText(Game().LocalNow()));
    }
}
static constexpr float Minute = 60; // the times are counted in minutes
// Needs a dieTime that is set. It is kept in minutes and turned into seconds for the text: 90
// becomes 5400.
void SaveModeCon::WriteDeath() {
    Text_DieTime->SetText(GameMain::GetAutoTranslate("SaveModeCon.UpdateUI.336.28") +
                          HoursAndMinutesText(*dieTime * Minute) +
                          GameMain::GetAutoTranslate("SaveModeCon.UpdateUI.340.28"));
}

// --- Time, battery, network

void SaveModeCon::SetTime() {
    // Both texts use one reading of the clock, so that day and time fit together at midnight.
    const DateTime now = Game().LocalNow();
    WriteText(Text_CurrentDay, WrittenDate(now, GameMain::GetAutoTranslate("SaveModeCon.SetTime.545.51")));
    WriteText(Text_CurrentTime, HalfDayClock(now));
}
void SaveModeCon::UpdateUI() {
    WriteText(Text_Time,
              HoursAndMinutesText(activeTime * Minute) + GameMain::GetAutoTranslate("SaveModeCon.UpdateUI.329.24"));
    // From here on only for a counted death. It grows by the same step as the running time.
    if (!dieTime) return;
    *dieTime += Minutes();
    WriteDeath();
}
// Writes the level at once and then every minute. The routine ends if there is no image to fill.
Routine SaveModeCon::UpdateBatteryStatus() {
    constexpr float Pause = 60;
    while (Image_BatteryFill) {
        const float level = Device().BatteryLevel;
        // A level below 0 is no level; the whole battery sign disappears, not just its filling.
        Image_BatteryFill->Object().Parent()->SetActive(level >= 0);
        if (level >= 0) Image_BatteryFill->SetFillAmount(level);
        co_await Seconds(Pause);
    }
}
Routine SaveModeCon::UpdateTimer() {
    for (;;) {
        co_await Seconds(interval);
        // Added before UpdateUI, which shows the sum.
        activeTime += Minutes();
        UpdateUI();
    }
}
Routine SaveModeCon::UpdateCurrentTimer() {
    for (;;) {
        co_await Seconds(1);
        SetTime();
        SetOfflineObj(); // the hunt may have ended, or the morning has brought new time
    }
}
// Any state besides a local network or a carrier counts as no connection.
NetworkStatus SaveModeCon::GetNetworkStatus() {
    switch (Device().Network) {
    case DeviceState::Local: return NetworkStatus::WIFI;
    case DeviceState::Carrier: return NetworkStatus::LTE;
    default: return NetworkStatus::None;
    }
}

// --- Fitting the screen. On a narrower screen everything becomes smaller

void SaveModeCon::Step() {
    // SetSafeArea stores the orientation, so this fits the screen once for each turn and not in
    // every frame.
    if (lastOrientation != Device().Orientation) SetSafeArea(true);
}
void SaveModeCon::SetSafeArea(bool bOnOff) {
    lastOrientation = Device().Orientation;
    // Switching off uses a default area in place of the measured one, which undoes the fit.
    const SafeArea area = bOnOff ? SafeArea::Now() : SafeArea();
    area.Fit(*GetComponent<RectTransform>());
    const Ref<Canvas> canvas = Canvas::Of(Object());
    // The canvas changes only for an area narrower than the full width, such as 0.9, or when the
    // fit is undone.
    if (canvas && (!bOnOff || area.Width() < 1)) canvas->ReferenceSize = area.SizeOfCanvas();
}

// --- The name of a pressed item

// The name moves to an object above all items, so that none of them covers it, and it isn't copied when new items are
// made.
void SaveModeCon::ClickItem(const Ref<SceneObject>& target, const std::string& name) {
    if (!_itemNameText || !_touchBlocker) return;
    // The bubble is two levels above its text, and it is the bubble that moves and grows.
    const Ref<SceneObject> bubble = _itemNameText->Object().Parent()->Parent();
    _touchBlocker->SetActive(static_cast<bool>(target));
    bubble->SetActive(static_cast<bool>(target));
    if (!target) return;
    constexpr float Start = 0.3f, Height = 50, Time = 0.2f;
    _itemNameText->SetText(name);
    bubble->SetParent(_touchBlocker, Keep::Local);
    // Set after the change of parent, which keeps the local values and so would shift the bubble
    // on the screen. The movement below starts from here.
    bubble->SetPosition(target->Position());
    // Made small again at each press, so that the name grows to full size every time, while it
    // rises by 50 within 0.2 seconds.
    bubble->SetLocalScale(Vector3::One * Start);
    Tween::MoveBy(bubble->Rectangle(), {0, Height}, Time);
    Tween::ScaleTo(bubble, 1, Time);
}

// --- Playing on while the client is closed

void SaveModeCon::SetOfflineObj() {
    if (!Button_OfflineMode) return;
    const bool isOffered = TextDataHolder::GetTextData_Define().Has("OFFLINE_MODE");
    ShowPart(Button_OfflineMode, isOffered);
    if (!isOffered) return;
    const bool isPossible = UICon_ConfirmWin_OfflineMode::IsPossible();
    Button_OfflineMode->SetInteractable(isPossible);
    // The hint takes the place of the action: it is seen just when the button can't be pressed.
    ShowPart(Text_WhenOffline, !isPossible);
    const enum_TextColor color = isPossible ? enum_TextColor::White : enum_TextColor::Gray;
    if (Image_Offline)
        Image_Offline->SetColor(TextColours::GetColorByHexadecimal(TextColours::Get_enum_TextColor(color)));
    if (Text_Offline) TextColours::SetTextColor(color, Text_Offline);
}
void SaveModeCon::ClickOfflineMode() {
    // Asked again at the click, because the button is brought up to date only once a second and
    // may be behind.
    if (UICon_ConfirmWin_OfflineMode::IsPossible())
        UIManager::instance->Confirm_Offline({this, &SaveModeCon::OfflineMove_ConfirmRecive});
}
// Receives the answer to the question that ClickOfflineMode asked. Only a yes sends the request;
// after a no the screen stays as it was.
void SaveModeCon::OfflineMove_ConfirmRecive(bool confirm) {
    if (!confirm) return;
    Game().networkMain->GoOffline();
}
