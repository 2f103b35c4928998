// Requests about awakenings, changing the class, fortunes, training centres, and hunting while the player is away.
#include "requests/GrowthRequests.h"

#include "game/GameMain.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/NetworkMain.h"

// --- Awakenings, and changing the class

void GrowthRequests::TryAwake(int i32AwakePageNum, int item) {
    CP_TryAwake packet;
    packet._i32TryPage = i32AwakePageNum;
    packet._i32SelectedItemIndex = item;
    // Awakening uses the same lock, so both requests count as one kind for the input. The log line
    // names the page but not the selected item.
    Requests::Send(packet, UILock::Awakening, "CM_TRY_AWAKE : {}", i32AwakePageNum);
}

void GrowthRequests::Awakening(int i32JobNum) {
    CP_Awake_Trans packet;
    packet._i32Job = i32JobNum;
    Requests::Send(packet, UILock::Awakening, "CM_AWAKE_TRANS : {}", i32JobNum);
}

void GrowthRequests::SendAwakenTry(enum_AwakenType type, int spirit) {
    CP_AWAKENING_TRY packet;
    // The packet carries the enum as a plain number. The log line below reads that number back
    // from the packet, so it shows what is really sent.
    packet.i32Type = ToInt(type);
    packet.i32Index = spirit;
    Requests::Send(packet, UILock::Awaken, "CM_AWAKENING_TRY : {} / {}", packet.i32Type, spirit);
}

void GrowthRequests::SendMeditationTry(int iTab) {
    CP_MEDITATION_TRY packet;
    packet.i32Meditation_Tap = iTab;
    Requests::Send(packet, UILock::Meditation, "CM_MEDITATION_TRY : {}", iTab);
}

// The caller fills in the whole packet, as opposed to the other methods here, which build it from
// their arguments. This one only adds the lock and the log line.
void GrowthRequests::SendJobChange(const CP_CHANGE_JOB& packet) {
    Requests::Send(packet, UILock::JobChange, "CM_CHANGE_JOB : {} / {}", packet._i32Type, packet._i32ChangeJobCode);
}

// --- Fortunes

void GrowthRequests::SendFortune(int iRequestType, int iPageIndex, int iMainTabIndex, int iSubTabIndex,
                                 int64_t i64Unique) {
    // The main tab goes into i32TabIndex and the sub tab into i32StepIndex. SendFortuneLock fills
    // fields of the same names from iTabIndex and iStepIndex, so a caller of both has to pass the
    // sub tab there as the step.
    CP_FORTUNE packet;
    packet.i32RequestType = iRequestType;
    packet.i32PageIndex = iPageIndex;
    packet.i32TabIndex = iMainTabIndex;
    packet.i32StepIndex = iSubTabIndex;
    packet.i64UseItemUnique = i64Unique;
    Requests::Send(packet, UILock::Fortune, "CM_FORTUNE : {} / {} / {} / {} / {}", iRequestType, iPageIndex,
                   iMainTabIndex, iSubTabIndex, i64Unique);
}

// This shares UILock::Fortune with SendFortune, so a change to how that lock is handled concerns
// both.
void GrowthRequests::SendFortuneLock(int iPageIndex, int iTabIndex, int iStepIndex, int iOptionIndex) {
    CP_FORTUNE_LOCK packet;
    packet.i32PageIndex = iPageIndex;
    packet.i32TabIndex = iTabIndex;
    packet.i32StepIndex = iStepIndex;
    packet.i32OptionIndex = iOptionIndex;
    Requests::Send(packet, UILock::Fortune, "CM_FORTUNE_LOCK : {} / {} / {} / {}", iPageIndex, iTabIndex, iStepIndex,
                   iOptionIndex);
}

void GrowthRequests::SendFortunePresetInfo() {
    // Neither of the two preset requests names a lock, unlike the other fortune requests above.
    Requests::Send(CP_FORTUNE_PRESET_INFO(), "CM_FORTUNE_PRESET_INFO : ");
}

void GrowthRequests::SendFortunePresetApply(const List<int>& preset) {
    CP_FORTUNE_PRESET packet;
    packet.Fill(packet._i32FortunePreset, preset);
    Requests::Send(packet, "CM_FORTUNE_PRESET : ");
}

// --- Training centres

void GrowthRequests::Training(int _i32Type, int _i32TID, int64_t _i64BuyCost, int _i32BuyTime) {
    // The price and the time are passed on just as the caller gives them. They aren't looked up
    // from _i32TID here, so the caller has to supply values that belong to that centre.
    CP_Training packet;
    packet.Int32Type = _i32Type;
    packet.Int32TID = _i32TID;
    packet.Int64BuyCost = _i64BuyCost;
    packet.Int32BuyTime = _i32BuyTime;
    Requests::Send(packet, UILock::Training, "CP_TRAINING : ");
}

void GrowthRequests::Training_List() {
    Requests::Send(CP_Training_List(), UILock::Training_List);
}

void GrowthRequests::Training_Detail(int _i32TID) {
    CP_Training_Detail packet;
    packet.Int32TID = _i32TID;
    Requests::Send(packet, UILock::Training_Detail);
}

void GrowthRequests::Training_Auction(int _i32TID) {
    CP_Training_Auction packet;
    packet.Int32TID = _i32TID;
    Requests::Send(packet, UILock::Training_Auction);
}

// The 64-bit value stands between the two int arguments. Since integers convert silently, swapped
// arguments would still compile.
void GrowthRequests::Training_Setting(int _i32Type, int64_t _i64Value, int _i32TID) {
    CP_Training_Setting packet;
    packet.Int32Type = _i32Type;
    packet.Int64Value = _i64Value;
    packet.Int32TID = _i32TID;
    Requests::Send(packet, UILock::Training_Setting, "CP_TRAINING_SETTING : ");
}

void GrowthRequests::Training_Setting_Intro(const std::string& _StringIntro) {
    CP_Training_Setting_Intro packet;
    packet.StringIntro = _StringIntro;
    Requests::Send(packet, UILock::Training_Setting_Intro);
}

// --- Hunting while the player is away

void GrowthRequests::AutoClient(int _Int32Type) {
    // GoOffline sends its request through this method too, so the lock and the log line here also
    // apply when the player leaves the game that way.
    CP_Auto_Client packet;
    packet.Int32Type = _Int32Type;
    Requests::Send(packet, UILock::AutoClient, "CP_AUTO_CLIENT : ");
}
// Leaving takes three steps: the logout flag is set, the request is sent, and the flag is taken
// back if the player turns out to stay. The flag has to be set before the request, as the
// connection may end at any time after it.
void GrowthRequests::GoOffline() {
    NetworkMain& server = *Game().networkMain;
    server.bLogout = true; // a list of servers doesn't ask him to choose one now
    // The callbacks can run after this method has returned. They hold this object and the
    // NetworkMain object itself, not copies, so both have to live until the request has ended.
    Requests::Ask(
        server, [this] { AutoClient(OfflinePlay::Begin); },
        [&server](RequestEnd how) {
            // The player stays only if no answer came and no disconnect is being forced. An answer
            // keeps bLogout true, and so does a failure with bForceDisconnect set; a failure
            // without it sets bLogout back to false, so that a later list of servers asks him
            // again.
            const bool staysInGame = how != RequestEnd::Answered && !server.bForceDisconnect;
            if (staysInGame) server.bLogout = false;
        });
}
