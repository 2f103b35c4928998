// Packs that the client keeps as files of its own, for builds that don't leave that to the cache of packs. Names on
// disk tell nothing, and what describes the game is enciphered when a key is set.
#include "boot/SceneProcess.h"

#include "engine/Background.h"
#include "engine/Ciphers.h"
#include "engine/ContentPack.h"
#include "engine/Files.h"

#include <filesystem>

// Keeps content packs as single files in a folder and opens them again. The hex text of the
// SHA-256 of a pack's name is its file name, so saving, opening and removing find the same file
// from the folder and the pack's name. Saving sends the bytes through EncryptAes and opening sends
// them through DecryptAes, both by way of Pass, which leaves the bytes alone unless CheckEncrypt
// lists the pack and both settings are there. A failure to write or remove is logged and not
// reported to the caller.
std::string SceneProcess::GetHashBundleName(const std::string& bundleName) {
    return Ciphers::ToHex(Ciphers::Sha256(bundleName));
}

std::string SceneProcess::GetHashBundlePath(const std::string& folderPath, const std::string& bundleName) {
    return (std::filesystem::path(folderPath) / GetHashBundleName(bundleName)).string();
}

// Names are compared whole and with their case. Nothing in a saved file says whether it is
// enciphered, so adding or removing a name here changes how files already on the disk are read.
bool SceneProcess::CheckEncrypt(const std::string& bundleName) {
    static const std::set<std::string> secret{
        "skill_info", "assetbundleVersion", "cameraaction_info", "map_info", "assetbundlelist",
        "buff_info",  "npc_info",           "en_textdata",       "pet_info", "pc_info"};
    return secret.contains(bundleName);
}

// A cipher of the two settings, or the bytes as they are. None for a wrong key, and for bytes that it doesn't open.
static std::optional<std::string> Pass(decltype(&Ciphers::EncryptAes) cipher, const std::string& bytes,
                                       const std::string& name, const std::string& key, const std::string& vector) {
    if (!SceneProcess::CheckEncrypt(name) || vector.empty() || key.empty()) return bytes;
    // Both settings are Base64 text. If either can't be decoded the result is nullopt, which
    // differs from an empty string: that one is a valid result.
    std::optional<std::string> plainKey = Ciphers::FromBase64(key), plainVector = Ciphers::FromBase64(vector);
    return plainKey && plainVector ? cipher(bytes, *plainKey, *plainVector) : std::nullopt;
}

std::optional<std::string> SceneProcess::CheckAndEncrypt(const std::string& plainBytes,
                                                         const std::string& bundleName) const {
    return Pass(Ciphers::EncryptAes, plainBytes, bundleName, bundleBase64Key, bundleBase64Iv);
}

std::optional<std::string> SceneProcess::Decrypt(const std::string& cipherBytes, const std::string& bundleName) const {
    return Pass(Ciphers::DecryptAes, cipherBytes, bundleName, bundleBase64Key, bundleBase64Iv);
}

// Takes the optional result of Pass, so bytes that couldn't be enciphered are not written, and a
// file already at that path stays as it was.
static void Save(const std::string& path, const std::optional<std::string>& bytes) {
    if (!bytes)
        Log::Error("Failed to save file: the key doesn't fit");
    else if (!Files::Write(path, *bytes))
        Log::Error("Failed to save file: {} can't be written", path);
    else
        Log::Info("AssetBundle saved to {}", path);
}

void SceneProcess::SaveToFile(const std::string& folderPath, const std::string& data,
                              const std::string& bundleName) const {
    Save(GetHashBundlePath(folderPath, bundleName), CheckAndEncrypt(data, bundleName));
}

void SceneProcess::SaveToFileAsync(const std::string& folderPath, std::string data,
                                   const std::string& bundleName) const {
    // The lambda owns all it needs: the path, the data, the name and copies of both settings. It
    // doesn't hold this object, so a later change of the settings has no effect on a save that is
    // under way.
    RunInBackground(
        [path = GetHashBundlePath(folderPath, bundleName), data = std::move(data), bundleName, key = bundleBase64Key,
         vector = bundleBase64Iv] { Save(path, Pass(Ciphers::EncryptAes, data, bundleName, key, vector)); });
}

void SceneProcess::RemoveBundle(const std::string& folderPath, const std::string& bundleName) {
    std::error_code error;
    // With an error code this call doesn't throw, and a file that doesn't exist is no error, so
    // removing a pack twice logs nothing.
    std::filesystem::remove(GetHashBundlePath(folderPath, bundleName), error);
    if (error) Log::Error("Failed to remove file: {}", error.message());
}

std::shared_ptr<ContentPack> SceneProcess::GetAssetBundleFromPCBundle(const std::string& folderPath,
                                                                      const std::string& bundleName) const {
    const std::string path = GetHashBundlePath(folderPath, bundleName);
    // A pack that isn't listed is opened straight from its path. A listed one is read whole and
    // opened from memory, even when no key is set; Decrypt then gives the bytes back unchanged.
    if (!CheckEncrypt(bundleName)) return ContentPack::Open(path);
    std::optional<std::string> bytes = Files::Read(path);
    if (bytes) bytes = Decrypt(*bytes, bundleName);
    return bytes ? ContentPack::OpenBytes(std::move(*bytes)) : nullptr;
}
