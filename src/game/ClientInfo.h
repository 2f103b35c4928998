// What the client knows of itself since its start: its version, where its content comes from, how people are let in,
// and the server that is played on. It outlives the state of the game, which is new with each sign-in.
#pragma once

#include "engine/Containers.h"

enum class enum_EditorDataType : int32_t;

struct ClientInfo {
    // --- Settings of this build
    int iVersion_Season = 1, iVersion_Client = 1, iVersion_Store = 1, iVersion_Bundle = 1, iVersion_SVN = 1;
    std::string GetVersionString() const;

    // --- Content
    enum_EditorDataType EditorDataType{};                                    // where it comes from; start-up says so
    bool UsesPacks() const { return static_cast<int>(EditorDataType) != 0; } // else the project's own files
    std::string strBundleURL;
    const std::string& GetBundleURL();
    // Digests of the tables, as signing in sends them.
    Array<uint8_t, 480> textHashs;
    const Array<uint8_t, 480>& TextHashs() const { return textHashs; }

    // The player wants the lighter content: what only adorns is left out.
    bool bLowBundle = false;
    void ChooseLowBundle(bool isWanted); // from now on, on this device
    bool LowMemoryCheck() const;         // also where the table of tunables says so
    int OpeningVideoLimitCount = 1;      // who has seen the film so often ends it with a press anywhere

    // --- Signing in
    bool IOSReview = false;  // the store looks at the client: some things are hidden
    std::string StartServer; // host:port, as the person who started the client named it
    // A file with sign-in tokens, one a line; the stand-in server writes it, a release has none.
    std::string TestAccounts;
    std::string GetTestJWT(int arr) const; // of that line, from 0, or of the last one
    void SetCurServer(const std::string& name) { strCurServerName = name; }
    const std::string& GetCurServer() const { return strCurServerName; }
    void SetCurWorld(const std::string& name) { strCurWorldName = name; }
    const std::string& GetCurWorld() const { return strCurWorldName; }
    std::string strCurServerName, strCurWorldName;

    // --- Pages outside of the client. Those that answer a notice (Confirm) also end the client.
    int getStore() const { return 4; } // the desktop client
    std::string getStoreURL() const;
    void StoreOpen() const;
    void Store_ConfirmRecive() const;
    void Cafe_ConfirmRecive() const;
    void Announce_ConfirmRecive() const;
    void TaiwanCSConfirm() const;
    void DisConnect_ConfirmRecive(bool) const;

    // A line in the log with the seconds since the client started.
    static void SetLog(const std::string& strLog);
};

ClientInfo& Client();
