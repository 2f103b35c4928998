// Facts about this client since its start: its version, where its content comes from, how players sign in, and the
// server that they play on. Unlike the game state (GameMain), which is made anew for each sign-in, it lives until the
// client ends.
#pragma once

#include "engine/Containers.h"

enum class SocialLoginType : int32_t;
enum class enum_EditorDataType : int32_t;

struct ClientInfo {
    // --- Settings of this build
    int iVersion_Season = 1, iVersion_Client = 1, iVersion_Store = 1, iVersion_Bundle = 1, iVersion_SVN = 1;
    std::string GetVersionString() const;
    // Who sells this build. The version request names the store, and the player is sent to its page for a newer client.
    enum Store { STORE_GALAXY, STORE_GOOGLE, STORE_APPLE, STORE_ONE, STORE_WIN };
    Store store = STORE_WIN; // the desktop client, which no store sells
    int getStore() const { return store; }
    std::string getStoreURL() const; // empty if there is no store
    void StoreOpen() const;

    // --- Content
    enum_EditorDataType EditorDataType{};    // where the content comes from; set at start-up
    bool UsesPacks() const;                  // false: the content is read from the project's own files
    std::string strBundleURL;                // the address of the packs, as the version answer names it
    const std::string& GetBundleURL() const; // the same, or the folder on this device that is used instead
    // The digests of the tables that ContentUpdate::SaveTextDataHash names, 32 bytes each; the sign-in sends them to
    // the server.
    Array<uint8_t, 480> textHashs;
    const Array<uint8_t, 480>& TextHashs() const { return textHashs; }

    // The player wants the lighter content, which leaves out mere decoration.
    bool bLowBundle = false;
    void ChooseLowBundle(bool isWanted); // the choice is kept on this device
    // Whether effects of other people's skills are left out, too: with the lighter content, or if the define table says
    // so.
    bool LowMemoryCheck() const;
    // From so many views on, the player knows the opening film. He can skip it at any time, so this changes nothing on
    // the screen. The version answer may name another number.
    static constexpr int UsualVideoLimit = 1;
    int OpeningVideoLimitCount = UsualVideoLimit;

    // --- Signing in
    bool IOSReview = false;  // the app store is reviewing the client: some things are hidden
    std::string StartServer; // host:port, as the person who started the client named it
    // More servers for developers, as host:port: a second internal one, that for quality assurance, and the machines of
    // three developers. An empty text stands for none.
    List<std::string> TestServers;
    // A file with sign-in tokens, one a line; the stand-in server writes it, a release has none.
    std::string TestAccounts;
    // The token in line `arr`, counted from 0; the last token if there are fewer lines.
    std::string GetTestJWT(int arr) const;
    int TestJWT = 0; // the line of the account with which developers sign in at once
    std::string GetTestJWT() const { return GetTestJWT(TestJWT); }
    // What this device keeps of the last sign-in, so that the player needn't repeat it: the game token, and which way
    // he has signed in.
    static void KeepSignIn(const std::string& token, SocialLoginType way);
    static std::string KeptToken();   // empty if he has to sign in
    static SocialLoginType KeptWay(); // None if nobody has signed in here
    static void ForgetToken();
    static void ForgetSignIn(); // forgets all of it, so that the next account doesn't come in with it
    // The chosen server, and the group of servers that it belongs to.
    void SetCurServer(const std::string& name) { strCurServerName = name; }
    const std::string& GetCurServer() const { return strCurServerName; }
    void SetCurWorld(const std::string& name) { strCurWorldName = name; }
    const std::string& GetCurWorld() const { return strCurWorldName; }
    std::string strCurServerName, strCurWorldName;

    // --- After a notice that the player can't go on. Each opens a page in the browser, if its address is known, and
    // ends the client
    void Store_ConfirmRecive() const;       // the store that has a newer client
    void Cafe_ConfirmRecive() const;        // the players' community
    void Announce_ConfirmRecive() const;    // the announcements
    void TaiwanCSConfirm() const;           // the help for customers
    static void DisConnect_ConfirmRecive(); // only ends it

    // The answer to whether to look at the store: yes opens its page, and the client goes on.
    void StoreMoveAsk_ConfirmRecive(bool bConfirm) const;

    // A line in the log with the seconds since the client started.
    static void SetLog(const std::string& strLog);
};

ClientInfo& Client();
