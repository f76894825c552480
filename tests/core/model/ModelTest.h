/*
 * Common ground for the model tests: an emptied DataSource, a temporary folder as the only search
 * path, and helpers that act as table files, login and server. The store, the search paths and the
 * loaded texts are shared by the whole process. Tests write tables first, then select a player,
 * then push messages.
 */
#pragma once

#include <crypto++/aes.h>
#include <crypto++/modes.h>
#include <gtest/gtest.h>

#include <filesystem>
#include <memory>
#include <string>

#include "Common.pb.h"
#include "core/constants/Deployment.h"
#include "core/constants/Res.h"
#include "core/data/LanguageManager.h"
#include "core/model/CPlayer.h"
#include "core/model/CUser.h"
#include "core/model/DataSource.h"
#include "core/net/MessageWrapper.h"
#include "engine/services/Files.h"
#include "engine/services/NotificationCenter.h"
#include "tests/support/TempFolder.h"

// An empty data store and a folder for the data tables of one test.
class ModelTest : public testing::Test {
  protected:
    // Done in the constructor and not in SetUp, so a derived fixture can have its own SetUp
    // without having to call this one.
    ModelTest() {
        searchPaths_ = engine::Files::instance().searchPaths();
        engine::Files::instance().setSearchPaths({folder_ / ""});
        std::filesystem::create_directory(folder_ / "data");
        DataSource::getInstance().reset();
    }
    ~ModelTest() override {
        DataSource::getInstance().reset();
        engine::Files::instance().setSearchPaths(searchPaths_);
    }

    // Takes the text by value because it is encrypted in place.
    void writeTable(const std::string& name, std::string json) {
        const auto* key = reinterpret_cast<const CryptoPP::byte*>(deployment().dataTableKey.data());
        auto* bytes = reinterpret_cast<CryptoPP::byte*>(json.data());
        // The first 16 bytes of the key serve as AES key and as initial vector, so the key must be
        // at least that long. CFB works like a stream cipher: the output is as long as the text,
        // without padding.
        CryptoPP::CFB_Mode<CryptoPP::AES>::Encryption(key, 16, key).ProcessData(bytes, bytes, json.size());
        ASSERT_TRUE(engine::Files::write(folder_ / name, json));
    }

    void writeTexts(const std::string& json) {
        writeTable(Res::DATA_LANGUAGE_ZH_JSON, json);
        // The manager keeps its texts in memory, so writing the file alone would change nothing.
        LanguageManager::getInstance().loadFile(Res::DATA_LANGUAGE_ZH_JSON);
    }

    static void login(const std::string& token) {
        const auto user = std::make_shared<CUser>(proto::User());
        user->setToken(token);
        DataSource::getInstance().setUser(user);
    }

    static std::shared_ptr<CPlayer> selectPlayer(const std::string& id, const std::string& name = {}) {
        proto::Player message;
        message.set_id(id);
        message.set_name(name);
        const auto player = std::make_shared<CPlayer>(message);
        DataSource::getInstance().selectPlayer(player);
        return player;
    }

    template <class Message>
    static void push(const std::string& name, const Message& message) {
        // The wrapper lives on the stack and owns a copy of the message. Handlers run inside
        // post() and must not keep the pointer.
        MessageWrapper wrapper{std::make_unique<Message>(message), name, 0};
        engine::NotificationCenter::instance().post(name, &wrapper);
    }

  private:
    const TempFolder folder_;
    std::vector<std::string> searchPaths_;
};

// Counts the posts of one notification.
class PostCounter {
  public:
    explicit PostCounter(const std::string& name) {
        // The handler holds a plain pointer: a shared one would keep the counter alive for as long
        // as the handler is registered.
        engine::NotificationCenter::instance().add(count_, name,
                                                   [count = count_.get()](engine::AnyRef) { ++*count; });
    }
    int count() const { return *count_; }

  private:
    std::shared_ptr<int> count_ = std::make_shared<int>(0);
};
