#pragma once
#include "base/Base.h"

// The configuration files below content/config: what clients download, and what the server reads itself.
class ContentFiles {
public:
    explicit ContentFiles(const std::string& content);

    // "fingerprint.json" and "bundle.json" are made from the others when somebody wants them. Null when there is no
    // such file.
    const std::string* Find(const std::string& path);
    // A file's content; read only. A missing one is logged once and reads as none.
    Json Read(const std::string& path);
    // The row with this "id" in a file's list: Row("items/list.json", "items", "1021"). None when it isn't there.
    // A list deeper in the file is "mainJobs/rewards".
    Json Row(const std::string& path, const std::string& list, const std::string& id);

private:
    void Sum();

    Map<std::string, std::string> files_;
    Map<std::string, Json> read_;
    Set<std::string> missing_;
    Map<std::string, Map<std::string, Json>> rows_;  // by file and list
};
