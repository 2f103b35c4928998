/*
 * Announces sieges, bosses and rounds in a banner. The Set method of each kind opens its window
 * and hands text, duration and tone to the shared Tell, which drops recent repeats, sets the
 * picture, shows the text and adds an effect and a sound if the message is a result. Each window
 * keeps its own dic_SimpleAlarm, so a text told by one doesn't hold back the same text in another.
 */
#include "ui/castles/notices/NoticeBanner.h"

#include "engine/Clock.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "map/MapManage.h"
#include "protocol/enums/Castles.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/castles/notices/UICon_Confirm_BossAppearMsg.h"
#include "ui/castles/notices/UICon_Confirm_CastleMsg.h"
#include "ui/castles/notices/UICon_Confirm_RoundMsg.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"
#include "ui/framework/widgets/Alarm.h"

COMPONENT(NoticeBanner, UICon, FIELDS(alarmObj, Image_Icon, EffCon), ACTIONS())
COMPONENT(UICon_Confirm_CastleMsg, NoticeBanner, FIELDS(), ACTIONS())
OPTIONAL(UICon_Confirm_CastleMsg, EffCon)
COMPONENT(UICon_Confirm_BossAppearMsg, NoticeBanner, FIELDS(), ACTIONS())
COMPONENT(UICon_Confirm_RoundMsg, NoticeBanner, FIELDS(), ACTIONS())
OPTIONAL(UICon_Confirm_RoundMsg, EffCon, Image_Icon)

using Result = CastleMsg_EffType;

void NoticeBanner::OpenSound() {
    Game().SoundEffect("Sound_UI_Open");
}

// Asking also records the text, unless it comes too soon. A dropped repeat doesn't prolong the
// wait: a text told at second 10 is held back until 13, so a repeat at 12 is dropped, and one at
// 13.5 is told and holds back the next until 16.5.
bool NoticeBanner::ComesTooSoon(const std::string& strAlarm) {
    const float* again = dic_SimpleAlarm.Find(strAlarm);
    if (again && *again >= Clock::RealTime()) return true;
    dic_SimpleAlarm.Set(strAlarm, Clock::RealTime() + Interval);
    return false;
}
static const char* PictureOf(CastleMsg_ImgType about) {
    switch (about) {
    case CastleMsg_ImgType::Backho: return "SiegeBuff_BackHoe";
    case CastleMsg_ImgType::Hwangryong: return "SiegeBuff_yellowdragonIcon";
    case CastleMsg_ImgType::Jujag: return "SiegeBuff_JuJagIcon";
    case CastleMsg_ImgType::Hyunmu: return "SiegeBuff_HyunmooIcon";
    case CastleMsg_ImgType::Signboard: return "Siege_SiegeStart";
    case CastleMsg_ImgType::CastleGaate_Eest: return "Siege_Castle_East";
    case CastleMsg_ImgType::CastleGate_South: return "Siege_Castle_North"; // the south gate has no picture of its own
    case CastleMsg_ImgType::None: break;
    }
    // None and values without a case end here; ShowIcon then hides the picture.
    return nullptr;
}
void NoticeBanner::ShowIcon(CastleMsg_ImgType _MsgType) {
    const char* picture = PictureOf(_MsgType);
    const auto sprite = picture ? UIManager::instance->GetSprite(picture, AtlasType::BundleIconAtlas) : nullptr;
    if (sprite) Image_Icon->SetSprite(sprite);
    ShowPart(Image_Icon, sprite != nullptr);
    constexpr float Room = 34; // the picture takes this much room from the text
    // The offset is set back to 0 without a picture, because the message before may have had one
    // and left the text moved by 34.
    alarmObj->Text->Rectangle().SetOffsetMin({sprite ? Room : 0, 0});
}

namespace {
struct ResultTold {
    SoundType Sound;
    MessageTone Tone;
};
// How to announce a result; empty for messages that aren't a result.
std::optional<ResultTold> HowToTell(Result result) {
    switch (result) {
    case Result::Win: return ResultTold{SoundType::공성_메세지_승리, MessageTone::Good};
    case Result::Lose: return ResultTold{SoundType::공성_메세지_패배, MessageTone::Bad};
    case Result::Draw: return ResultTold{SoundType::공성_메세지_무승부, MessageTone::News};
    case Result::None: break;
    }
    return {};
}
} // namespace

void NoticeBanner::Tell(const std::string& strAlarm, float seconds, MessageTone tone, bool canRepeatAtOnce,
                        Result _Type, CastleMsg_ImgType _MsgType) {
    // Must come first, so that a dropped repeat leaves the message on the screen untouched. With
    // canRepeatAtOnce the text isn't even recorded, so it doesn't hold back a later message with
    // the same text.
    if (!canRepeatAtOnce && ComesTooSoon(strAlarm)) return;
    const std::optional<ResultTold> result = HowToTell(_Type);
    Object().SetActive(true);
    ShowIcon(_MsgType);
    // The tone of a result takes precedence over the caller's.
    alarmObj->Show(strAlarm, seconds, result ? result->Tone : tone);
    // Also runs for messages without a result, so the effect of an earlier victory doesn't stay
    // behind a new text.
    for (const Ref<SceneObject>& effect : EffCon) ShowPart(effect, false);
    if (!result) return;
    // Hidden first, so that the effect starts from its beginning.
    if (EffCon.Has(ToInt(_Type))) ShowPart(EffCon[ToInt(_Type)], true);
    // Outside the check for the effect, so a window whose list has no effect for this result still
    // plays the sound.
    UISoundManager::Play(result->Sound);
}

// --- The kinds of messages

void UICon_Confirm_CastleMsg::Set(const std::string& strMsg, bool canRepeatAtOnce, Result _Type,
                                  CastleMsg_ImgType _MsgType) {
    // Checked before Open, so without sieges the window isn't touched at all.
    if (!TextDataHolder::GetTextData_Define().HasSieges()) return;
    Open();
    const MessageTone withoutResult = canRepeatAtOnce ? MessageTone::Good : MessageTone::Bad; // as the header says
    Tell(strMsg, 2, withoutResult, canRepeatAtOnce, _Type, _MsgType);
}

void UICon_Confirm_BossAppearMsg::Set(const std::string& strMsg, Result _Type) {
    Open();
    // Boss messages stay for 4 seconds, but the same text is held back for only 3, so a repeat
    // after 3.5 seconds is shown while the first is still there.
    Tell(strMsg, 4, MessageTone::News, false, _Type, CastleMsg_ImgType::None);
}

void UICon_Confirm_RoundMsg::Set(const std::string& strMsg) {
    Open();
    Tell(strMsg, 2, MessageTone::News, false, Result::None, CastleMsg_ImgType::None);
}
