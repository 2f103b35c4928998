// A folder that is gone with its test.
#pragma once

#include <filesystem>
#include <string>

#include <stdlib.h>

// Makes a folder with a name of its own in the system's temporary directory and removes it with
// all its contents on destruction.
class TemporaryFolder {
public:
    TemporaryFolder() : path((std::filesystem::temp_directory_path() / "client-test-XXXXXX").string()) {
        // mkdtemp replaces the six X within path itself, which then names the new folder.
        if (!mkdtemp(path.data())) throw std::runtime_error("No temporary folder can be made");
    }
    TemporaryFolder(const TemporaryFolder&) = delete;
    ~TemporaryFolder() {
        std::error_code ignored;
        // With an error code given, a failed removal is ignored instead of thrown from the
        // destructor.
        std::filesystem::remove_all(path, ignored);
    }
    const std::string& Path() const { return path; }

private:
    std::string path;
};
