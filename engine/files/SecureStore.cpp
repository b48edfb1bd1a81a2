#include "engine/files/SecureStore.h"

#include "base/Base.h"
#include "engine/files/Files.h"

namespace engine {
namespace {

std::string Path() { return Files::PersistentFolder() + "/secure.json"; }

// A broken file reads as empty; its text would show secrets if it were named in the log.
Json Values() {
    Json values = Json::TryParse(Files::Read(Path()));
    return values.IsObject() ? values : Json::Object();
}

}  // namespace

std::string SecureStore::Get(const std::string& key) { return Values()[key].Text(); }

void SecureStore::Set(const std::string& key, const std::string& value) {
    Json values = Values();
    values.Set(key, value);
    Files::WritePrivate(Path(), values.Write());
}

bool SecureStore::Has(const std::string& key) { return Values().Has(key); }

void SecureStore::Delete(const std::string& key) {
    Json values = Values();
    if (values.Remove(key)) Files::WritePrivate(Path(), values.Write());
}

}  // namespace engine
