// Tests of what the start and the sign-in offer without a button for players.
#include "tools/debug/DeveloperTests.h"

#include "boot/ContentUpdate.h"
#include "boot/PackList.h"
#include "boot/SceneProcess.h"
#include "engine/Assets.h"
#include "engine/Ciphers.h"
#include "engine/Files.h"
#include "engine/Preferences.h"
#include "engine/template/Templates.h"
#include "game/ClientInfo.h"
#include "game/Localization.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/DataHolder.h"
#include "tools/DeveloperTools.h"
#include "ui/hud/dialogs/StartDialogs.h"
#include "ui/login/GoogleLoginManager.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/login/SelectCharManager.h"

// Shows the question about moving to the store without waiting for a version check to raise it.
static void AskForStore() {
    const auto notice = Templates::Make<Confirm_Update>("Confirm_Update", DeveloperTools::Layer());
    // Holds its own reference to the notice, because the answer comes after this function has
    // returned. The answer is passed on first, and then the whole object of the dialog is
    // destroyed, whether it was yes or no.
    const auto answer = [notice](bool yes) {
        Client().StoreMoveAsk_ConfirmRecive(yes);
        SceneObject::Destroy(Ref<SceneObject>(&notice->Object()));
    };
    notice->Confirm(enum_BtnType::TwoBtn, answer, Words("SceneProcess.GetVersion.4850.84"), "",
                    Client().GetVersionString(), Words("SceneProcess.GetVersion.4850.143"));
}

static void FindRandomSprite(TestPage& page) {
    const auto picture = DataHolder::Instance().GetRandomSprite();
    // The page shows "-" if no picture was found.
    page.Tell("GetRandomSprite: " + (picture ? picture->Name : "-"));
}

static void TakeAllMusic() {
    // ContentUpdate is looked up on the object of SceneProcess, so that scene process must exist
    // when the test is run.
    const Ref<ContentUpdate> content = SceneProcess::instance->GetComponent<ContentUpdate>();
    // The loading is a routine and runs on the content component itself. The version passed in is
    // the number saved in the preferences under PackName::Music.
    content->Start(content->LoadAudioDataFromBundle({.Version = Preferences().GetInt(PackName::Music)}));
}

// Takes up what was changed in the client's own Korean texts meanwhile.
static void ReadTextsAgain() {
    const std::string name = "code.csv";
    const auto sheet = Files::Read(Localization::Folder + "/ko/" + name);
    // The name goes along with the text that was read. If the file can't be read, the texts in use
    // stay as they are.
    if (sheet) ContentUpdate::UpdateLangouageSouce({name, *sheet});
}

static void EnterWithChosen() {
    LoginUIMnanger* login = LoginUIMnanger::Shown();
    // Without a login window there is no selection to read. Then, or if no character has been
    // chosen, the test does nothing.
    const auto chosen = login ? login->SelectCharManager_->_SelectChar_Cashing : nullptr;
    if (chosen) login->UnconnectedScreen(true, chosen->charunique, login->LoginUI_SelectChar);
}
static void EnterWithNew(TestPage& page) {
    // The number becomes part of the new character's name, so 7 gives 시험7 and another number gives
    // another name. Nothing happens while no login window is shown.
    if (LoginUIMnanger* login = LoginUIMnanger::Shown())
        login->UnconnectedScreen(true, 1, 0, 0, fmt::format("시험{}", page.Number(0)), login->LoginUI_CreateChar);
}

static void WritePage() {
    // Builds the page from fixed sample values and only writes the result into the log.
    Log::Info("{}", GoogleLoginManager::GetWebUrl("picture.png", "알림", "안녕하세요", 20, 20, 20, 20));
}
static void WriteBytes(TestPage& page) {
    // Binds an empty JSON object, the smallest valid body. The bytes needn't be readable as text,
    // so the page shows them in hexadecimal.
    page.Tell("GetBytes_Bind: " + Ciphers::ToHex(NetworkMain::GetBytes_Bind("{}")));
}

// Entries whose function takes a TestPage can read its number or write to it; the others work
// without it.
static const DeveloperTests startTests("StartTests", {{"스토어로 이동", AskForStore},
                                                      {"큰 그림 찾기", FindRandomSprite},
                                                      {"음악 모두 받기", TakeAllMusic},
                                                      {"텍스트 다시 읽기", ReadTextsAgain},
                                                      {"고른 캐릭터로 입장", EnterWithChosen},
                                                      {"새 캐릭터로 입장", EnterWithNew},
                                                      {"웹 페이지 쓰기", WritePage},
                                                      {"바이트로 쓰기", WriteBytes}});
