// The part of the talk box that shows who speaks, with a moving portrait or a still picture, and plays the voice.
#include "ui/npc/NpcTalkUIContainer.h"

#include "engine/Random.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Skeleton.h"
#include "game/ClientInfo.h"
#include "game/texts/ClassTexts.h"
#include "game/texts/PlayerText.h"
#include "protocol/BodyOfJob.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_PCInfo.h"
#include "tables/quests/TextData_NPCTalkInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Figures.h"
#include "ui/items/EquipParts.h"
#include "ui/npc/NpcPortraits.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// The names of portraits that are made for this box end with this. It asks for head and shoulders only.
constexpr const char* ForTalks = "(T)";
} // namespace

void NpcTalkUIContainer::ShowSpeaker(const _TextData_NPCTalkInfo& line) {
    const bool isPlayer = line.iNPCTalk_Type == _TextData_NPCTalkInfo::Player,
               moves = isPlayer || line.iNPCTalk_Type == _TextData_NPCTalkInfo::Portrait;
    Stop(bundleCoroutine); // only the portrait that was asked for last counts
    StopRandomSpine();
    Stop(_NPCTalkDelayCo); // it would end the speaking animation of the new portrait
    ShowPart(SpineContainer, moves);
    ShowPart(Image_PictureChar, !moves);
    Text_NpcName->SetText(isPlayer ? PlayerText(OwnCharacter()->userName) : line.strNPCTalk_Name);
    CurSkeletonGraphic = nullptr;
    if (moves)
        SetSpineObj(isPlayer ? GetCharSpineFileName() : line.strNPCTalk_FileName, isPlayer);
    else
        Image_PictureChar->SetSprite(UIManager::instance->GetSprite(line.Picture(), AtlasType::PictureUIAtlas));
}

// The player's own lines have a clip for each class and sex.
void NpcTalkUIContainer::PlayVoice(const _TextData_NPCTalkInfo& line) {
    if (line.strNPCTalk_VoiceClip == "0") return;
    std::string clip = line.strNPCTalk_VoiceClip;
    if (line.iNPCTalk_Type == _TextData_NPCTalkInfo::Player) {
        const PC& me = *OwnCharacter();
        if (const ClassTexts* texts = ClassTexts::Of(ToInt(me.Job()))) clip += std::string("_") + texts->Voice;
        clip += me.sex == PCSex::Man ? "_M" : "_W";
    }
    Game().PlayVoice(clip);
}

// A character who has chosen one of the two ways looks the same in all classes. His portrait is the usual one of his
// class.
std::string NpcTalkUIContainer::GetCharSpineFileName() {
    const auto& rows = TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo;
    const Ref<PC> me = OwnCharacter();
    const _TextData_PCInfo* row = rows.Get(Game().MyOriginPcIndex());
    if (row && me && ToInt(row->PC_Job) == 0)
        if (const _TextData_PCInfo* usual = rows.Get(BodyOfJob(ToInt(me->Job()), ToInt(me->sex)))) row = usual;
    return row ? row->strPC_Spine + ForTalks : "1_basic_sword_m";
}

void NpcTalkUIContainer::SetSpineObj(const std::string& fileName, bool bPc) {
    for (const auto& [name, spine] : dic_SpineChar)
        if (name != fileName) ShowPart(spine, false);
    if (const Ref<SceneObject> present = dic_SpineChar.Get(fileName)) return ShowSpine(present, bPc);
    if (Client().UsesPacks()) Start(bundleCoroutine, LoadSpine(fileName, bPc));
}

Routine NpcTalkUIContainer::LoadSpine(std::string fileName, bool bPc) {
    co_await FigureLoads(fileName);
    const Ref<SceneObject> spine = MakeFigure(fileName, &SpineContainer->Object());
    if (!spine) co_return;
    dic_SpineChar.Set(fileName, spine);
    ShowSpine(spine, bPc);
}

void NpcTalkUIContainer::ShowSpine(const Ref<SceneObject>& spine, bool bPc) {
    spine->SetActive(true);
    if (!Str_SpineOn_SoundClip_Name.empty()) Game().SoundEffect(Str_SpineOn_SoundClip_Name, SoundFrom::Field);
    PlaceSpine(spine);
    CurSkeletonGraphic = spine->GetComponentInChildren<Skeleton>(true);
    if (!CurSkeletonGraphic) return;
    CurSkeletonGraphic->SetColor(Color::White);
    CurSkeletonGraphic->TakesTouches = false; // so that a press on the portrait also leads to the next page
    if (bPc)
        CurSkeletonGraphic->SetAnimation(0, "speak", true);
    else if (CurSkeletonGraphic->HasAnimation("talk"))
        Talk();
    else
        CurSkeletonGraphic->SetAnimation(0, "idle", true);
}

// The portrait stands on the box with the text. On lower screens its lower part is hidden behind the box.
void NpcTalkUIContainer::PlaceSpine(const Ref<SceneObject>& spine) {
    constexpr float UsualHeight = 1080;
    const float height = Object().Rectangle()->Height();
    spine->Rectangle()->SetAnchoredPosition3D({0, std::min(0.f, height - UsualHeight), 0});
    SpineContainer->SetAnchoredPosition3D({-35, _TextContainer->Height(), SpineContainer->AnchoredPosition3D().Z});
}

void NpcTalkUIContainer::SpinePosRest() {
    for (const auto& [name, spine] : dic_SpineChar) PlaceSpine(spine);
}

// --- How the portrait moves

void NpcTalkUIContainer::Talk() {
    Stop(_NPCTalkDelayCo);
    Start(_NPCTalkDelayCo, NPCTalkDelayCo(CurSkeletonGraphic->SetAnimation(0, "talk", false)));
}
Routine NpcTalkUIContainer::NPCTalkDelayCo(float delay) {
    co_await Seconds(delay);
    if (CurSkeletonGraphic) CurSkeletonGraphic->SetAnimation(0, "idle", true);
    RandomSpine();
}

void NpcTalkUIContainer::RandomSpine() {
    if (CurSkeletonGraphic) Start(SpineCoroutine, MoveNowAndThen(CurSkeletonGraphic));
}
void NpcTalkUIContainer::StopRandomSpine() {
    Stop(SpineCoroutine);
}
