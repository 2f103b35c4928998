#include "ui/stones/StoneAnswers.h"

#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/framework/OpenWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/stones/EightStoneCombineCon.h"
#include "ui/older/stones/EightStoneUIContainer.h"
#include "ui/stones/Control_EightStone_Result.h"
#include "ui/stones/Control_EightStone_Synthesis.h"
#include "ui/stones/UICon_EightStone.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// The older window if it has sent this request, so that it gets the answer; otherwise null.
static Ref<EightStoneUIContainer> TakeAnswerForOlder(uint16_t request) {
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    const Ref<EightStoneUIContainer> window = root ? root->EightStoneUIContainer_ : nullptr;
    const bool hasAsked = window && window->Asked.TakeAnswer(request);
    return hasAsked ? window : nullptr;
}

void StoneAnswers::ShowJoined(const SP_EightStone_Combine& answer) {
    const auto older = TakeAnswerForOlder(CP_EightStone_Combine::ProtocolId);
    if (answer.iResult != 0) {
        TellRefusal(answer.iResult);
        const auto draw = older ? nullptr : Opened<UICon>(enum_UICon::UICon_Gacha);
        if (draw) draw->Close();
        return;
    }
    const std::vector<int> made(answer.iResultStone.begin(), answer.iResultStone.end());
    if (older) return older->CombineCon->CombineNetworkResult(made);
    if (const auto panel = PartOf<Control_EightStone_Synthesis>(enum_UICon::UICon_EightStone))
        panel->SynthesisNetworkResult(made);
    Game().networkMain->AskForFailures(RewardType::ZodiacStone); // failures with both kinds are counted together
}

void StoneAnswers::ShowSet(int result) {
    if (const auto older = TakeAnswerForOlder(CP_EightStone_Regist::ProtocolId))
        return result == 0 ? older->RegistResult() : TellRefusal(result);
    // The newer window says nothing: the player sees that the board stays as it was.
    if (result != 0) return Requests::Refused();
    if (const auto board = PartOf<Control_EightStone_Result>(enum_UICon::UICon_EightStone)) board->EightStoneResult();
}

// Another board counts: the open window turns to it, and without one a flash around the character tells it.
static const bool boardIsShown = News::Hears(Refresh::StoneBoard, [] {
    const int type = Game().eightStone_SetType;
    const auto window = Opened<UICon_EightStone>(enum_UICon::UICon_EightStone);
    if (window && type == StoneBoard::White)
        window->ResultCon->ReceiveWhite();
    else if (window)
        window->ResultCon->ReceiveBlack();
    else if (const Ref<PC> own = OwnCharacter())
        own->ChangeEightStone(type);
});
