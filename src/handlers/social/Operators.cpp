// The server's answers to commands of operators and testers.
#include "engine/TextTools.h"
#include "game/GameScreen.h"
#include "game/records/GrowthRecords.h"
#include "game/state/OperatorModes.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/items/Shared.h"
#include "handlers/social/SocialPackets.h"
#include "protocol/Login.h"
#include "protocol/enums/OperatorOrders.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_SetItemInfo.h"
#include "ui/chat/TellInChat.h"
#include "ui/framework/OpenWindows.h"
#include "ui/growth/meridians/UICon_GyeongMaek.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Carries out on the player's side what the server has confirmed of an order. ReceiveGMMsg either
// tells the reason of a refusal in the chat or goes through the table doneOrders, whose rows hold
// a text, a function that ends the text and a function that does the work. Those functions write
// straight into GameMain, and close or release windows that could show old values. Where effects
// depend on the change, AllBuffCheck runs after it.
void TellNews(const std::string& text) {
    TellInChat(enum_ChatType::BroadCast, text);
}

// Sets all meridians to this step.
void Tester_Fix_Step(int Step) {
    UIManager& windows = *UIManager::instance;
    GameMain& game = Game();
    // Only the meridians that are already in the dictionary are changed; none is added.
    for (const auto& [index, meridian] : game.dic_GyeongMaek) {
        meridian->iGyeongMaek_OpenCount = Step;
        meridian->iGyeongMaek_ReinCount = 0;
    }
    windows.UIReleace(enum_UICon::UICon_GyeongMaek); // the window is built anew when it opens next
    game.AllBuffCheck();
    // The check also guards the lookup: Close is called through the entry of dic_UICon, so there
    // has to be a window.
    if (windows.IsUIConActive(enum_UICon::UICon_Buff)) windows.dic_UICon[enum_UICon::UICon_Buff]->Close();
}

// The texts of this message are in two parts, with a number between them.
std::string RefusalText(int reason) {
    const std::string number = std::to_string(reason);
    if (reason == SP_GM_Msg::TooMany)
        return Words("NetworkProcess.ReceiveGMMsg.122.27") + number + Words("NetworkProcess.ReceiveGMMsg.122.87");
    if (reason == SP_GM_Msg::TooHeavy)
        return Words("NetworkProcess.ReceiveGMMsg.125.27") + number + Words("NetworkProcess.ReceiveGMMsg.125.87");
    // For any other reason the number stands at the end: reason 7 gives the general words followed
    // by "7".
    return Words("NetworkProcess.ReceiveGMMsg.117.19") + number;
}

template <typename Window>
void CloseOpened(enum_UICon kind) {
    // Opened gives an empty reference if the window isn't open, and then nothing happens.
    if (const Ref<Window> window = Opened<Window>(kind)) window->Close();
}

// Resets everything that the character has gained in the growth systems.
void ForgetGrowth(int) {
    // The windows go first, so that none of them is left open over entries that are about to be
    // emptied. The parameter has no name because it isn't needed: the table wants one signature
    // for all its functions.
    GameMain& game = Game();
    CloseOpened<UICon>(enum_UICon::UICon_EightStone);
    if (const auto meridians = Opened<UICon_GyeongMaek>(enum_UICon::UICon_GyeongMaek)) {
        meridians->ReceiveGyeongMaekReset();
        meridians->Close();
    }
    CloseOpened<UICon>(enum_UICon::UICon_Suho);
    CloseOpened<UICon>(enum_UICon::UICon_Buff);
    // The meridians keep their keys and only their contents go back to the defaults, while the
    // dictionaries below are really emptied.
    for (const auto& [index, meridian] : game.dic_GyeongMaek) *meridian = {};
    game.dicEightStone_HoldData.Clear();
    // The list keeps its length: each place is set to 0 and none is removed.
    for (int& stone : game.listEightStone_RegistData) stone = 0;
    // The own character may not be there. Then only the stored data is reset, and the two steps on
    // the character are left out.
    const Ref<PC> own = OwnCharacter();
    if (own) own->PetRemove();
    game.dicSinSu_HoldData.Clear();
    if (own) own->RevertCharTransform(own->unique, own->pcorignIndex);
    game.dicTransform_HoldData.Clear();
    game.AllBuffCheck(); // last, since the marks of effects follow from all this
}

// Falls back to the number if the tables don't have the set, so the text never ends in nothing.
std::string SetName(int index) {
    const auto* row = TextDataHolder::GetTextData_SetItemInfo_New().m_dicTextData_SetItemInfo_New_New.Get(index);
    return row ? row->strSetItem_Name : std::to_string(index);
}
std::string NumberText(int value) {
    return std::to_string(value);
}

void TellGift(int item) {
    // An item that the tables don't know is passed over, as there is no name to tell.
    if (!Items().Find(item)) return;
    TellNews(Words("NetworkProcess.ReceiveGMMsg.135.31") + Items().NameInText(item) +
             Words("NetworkProcess.ReceiveGMMsg.135.137"));
}
void TellTime(int seconds) {
    // The order carries its value as an int. The cast brings back times above 2147483647, which
    // arrive as negative numbers: -1 becomes 4294967295.
    const DateTime moment = GameMain::GetDateTime_ByLocal(static_cast<uint32_t>(seconds));
    const std::string time = DateText(moment) + " " + TimeOfDayWithSeconds(moment);
    GameScreen::Toast(time);
    TellNews(time);
}
void SwitchInvisible(int) {
    bool& isOn = Game().bInvisibleMode;
    // The value of the order isn't used: each confirmation flips the mode, so a second one
    // switches it off again. The flag changes even if there is no main screen to show it.
    isOn = !isOn;
    if (const Ref<BaseScreenUI> screen = UIManager::instance->BaseScreenUI_) screen->InvisibleMode(isOn);
}

// What follows when the server has carried out an order. First comes the text, if there is one. `value` is what was
// ordered.
struct DoneOrder {
    int Number; // an OperatorOrder or a TesterOrder
    const char* Text;
    std::string (*End)(int value); // follows the text; null: nothing
    void (*Do)(int value);         // null: nothing
};
// Operator and tester orders share the numbers of iType, so they must not overlap. As an example,
// Meridians with the value 5 first tells its text with "5" at the end and then calls
// Tester_Fix_Step(5).
constexpr DoneOrder doneOrders[] = {
    {OperatorOrder::GiveItem, nullptr, nullptr, TellGift},
    {OperatorOrder::TellTime, nullptr, nullptr, TellTime},
    {OperatorOrder::BeInvisible, nullptr, nullptr, SwitchInvisible},
    {ToInt(TesterOrder::Reset), nullptr, nullptr, ForgetGrowth},
    {ToInt(TesterOrder::QuestsOn), "NetworkProcess.ReceiveGMMsg.192.61", nullptr, nullptr},
    {ToInt(TesterOrder::QuestsOff), "NetworkProcess.ReceiveGMMsg.195.61", nullptr, nullptr},
    {ToInt(TesterOrder::Monsters), "NetworkProcess.ReceiveGMMsg.198.61", NumberText, nullptr},
    {ToInt(TesterOrder::Drops), "NetworkProcess.ReceiveGMMsg.201.61", NumberText, nullptr},
    {ToInt(TesterOrder::Exp), "NetworkProcess.ReceiveGMMsg.210.61", NumberText, nullptr},
    {ToInt(TesterOrder::Steps), "NetworkProcess.ReceiveGMMsg.207.61", NumberText, nullptr},
    {ToInt(TesterOrder::Stones), "NetworkProcess.ReceiveGMMsg.204.61", NumberText, nullptr},
    {ToInt(TesterOrder::Set), "NetworkProcess.ReceiveGMMsg.222.65", SetName, nullptr},
    {ToInt(TesterOrder::Skills), "NetworkProcess.ReceiveGMMsg.217.61", NumberText, nullptr},
    {ToInt(TesterOrder::Meridians), "NetworkProcess.ReceiveGMMsg.213.61", NumberText, Tester_Fix_Step},
};
} // namespace

void SocialPackets::ReceiveGMMsg(const SP_GM_Msg& packet) {
    const int value = packet.iData;
    if (packet.iFailType != 0) return TellNews(RefusalText(packet.iFailType));
    Game().bOperator[OperatorMode::IsOne] = true; // the server only obeys operators, so the player is one
    // The loop doesn't stop at a match, so an order may have several rows, which are carried out
    // from top to bottom. An order without a row does nothing here.
    for (const DoneOrder& order : doneOrders) {
        if (order.Number != packet.iType) continue;
        // End is called only for a row that has a text; alone it would have no effect.
        if (order.Text) TellNews(Words(order.Text) + (order.End ? order.End(value) : ""));
        if (order.Do) order.Do(value);
    }
}

static const Receives<&SocialPackets::ReceiveGMMsg> operatorMessages;
