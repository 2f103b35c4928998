#include "ui/stones/StoneAnswers.h"

#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/framework/OpenWindows.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/stones/EightStoneCombineCon.h"
#include "ui/older/stones/EightStoneUIContainer.h"
#include "ui/stones/Control_EightStone_Result.h"
#include "ui/stones/Control_EightStone_Synthesis.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// The older window if it has sent this request, so that it gets the answer; otherwise null.
static Ref<EightStoneUIContainer> TakeAnswerForOlder(uint16_t request) {
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    const Ref<EightStoneUIContainer> window = root ? root->EightStoneUIContainer_ : nullptr;
    const bool hasAsked = window && window->Asked.TakeAnswer(request);
    return hasAsked ? window : nullptr;
}
static void TellWhyNot(int result) {
    TextDataHolder::GetTextData_ErrorMsg().UseMsg(result);
}

int StoneAnswers::BesideLaid(int stone, int count) {
    const auto panel = PartOf<Control_EightStone_Synthesis>(enum_UICon::UICon_EightStone);
    return panel ? panel->BesideLaid(stone, count) : count;
}

bool StoneAnswers::ShowJoined(const SP_EightStone_Combine& answer) {
    if (answer.iResult != 0) TellWhyNot(answer.iResult);
    const std::vector<int> made(answer.iResultStone.begin(), answer.iResultStone.end());
    if (const auto older = TakeAnswerForOlder(CP_EightStone_Combine::ProtocolId)) {
        if (answer.iResult == 0) older->CombineCon->CombineNetworkResult(made);
        return false;
    }
    if (answer.iResult != 0) {
        if (const auto draw = Opened<UICon>(enum_UICon::UICon_Gacha)) draw->Close();
    } else if (const auto panel = PartOf<Control_EightStone_Synthesis>(enum_UICon::UICon_EightStone))
        panel->SynthesisNetworkResult(made);
    return true;
}

void StoneAnswers::ShowSet(int result) {
    if (const auto older = TakeAnswerForOlder(CP_EightStone_Regist::ProtocolId))
        return result == 0 ? older->RegistResult() : TellWhyNot(result);
    const auto board = PartOf<Control_EightStone_Result>(enum_UICon::UICon_EightStone);
    if (result != 0)
        Requests::Refused();
    else if (board)
        board->EightStoneResult();
}

void StoneAnswers::ShowBoard(int type) {
    const bool isWhite = type == Character::WhiteBoard;
    const bool isOpen = UIManager::instance->CheckUIActive(enum_UICon::UICon_EightStone);
    const auto board = isOpen ? PartOf<Control_EightStone_Result>(enum_UICon::UICon_EightStone) : nullptr;
    if (board && isWhite)
        board->ReceiveWhite();
    else if (board)
        board->ReceiveBlack();
    else if (const Ref<PC> own = Game()._FieldObjectManage->GetMyPC())
        own->ChangeEightStone(type);
    if (const auto screen = MainScreen()) screen->InitEightstoneSet();
}
