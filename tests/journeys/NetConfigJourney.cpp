// Tables that a server renews: the next start has them, and a damaged copy is mended.
#include "tests/journeys/Player.h"
#include <QDeadlineTimer>
#include <QFile>
#include <QTcpServer>
#include <gtest/gtest.h>

struct ContentServer { // tools/server, as a developer runs it
    ContentServer()
    {
        m_program.start(SOURCE_DIR "/tools/server", { "0", m_folder.path() });
        EXPECT_TRUE(m_program.waitForReadyRead(Player::patience));
        address = QString(m_program.readLine()).section(' ', 0, 0);
    }
    ~ContentServer()
    {
        m_program.kill();
        m_program.waitForFinished();
    }
    void publish(int version, const char* news)
    {
        QFile file(m_folder.filePath("net_config.json"));
        EXPECT_TRUE(file.open(QFile::WriteOnly));
        file.write(
            Json(Json::Object { { "version", version }, { "remoteUrl", "" }, { "news", news } }).write().c_str());
    }
    QString address;

private:
    QTemporaryDir m_folder;
    QProcess m_program;
};

struct NetConfig : testing::Test {
    void start()
    {
        player.quit(); // after two starts that were killed, the game would do without served tables
        player.server = server.address;
        player.start();
    }
    QString saved(int version) // waits until the program has saved this version
    {
        const QDeadlineTimer deadline(Player::patience);
        const std::string key = "net_config_" + std::to_string(version);
        QString text;
        while (text.size() < 10 && !deadline.hasExpired()) {
            player.wait(.1);
            text = player.ask("mmGetStringValue", { key, "" }).toQString();
        }
        return text;
    }
    QString news()
    {
        player.wait(2); // until the tables are loaded
        return player.command("table news")["answer"].toQString();
    }
    ContentServer server;
    Player player;
};

TEST_F(NetConfig, NewerTablesServeFromTheNextStartOn)
{
    server.publish(7, "The bridge is lit");
    start();
    saved(7);
    server.publish(8, "The mill turns");
    start();
    EXPECT_EQ(news(), "The bridge is lit");
    saved(8);
    EXPECT_EQ(news(), "The bridge is lit") << "never two versions in one run";
    start();
    EXPECT_EQ(news(), "The mill turns");
}

TEST_F(NetConfig, ADamagedCopyIsMended)
{
    server.publish(7, "The bridge is lit");
    start();
    saved(7);
    player.ask("mmSetStringValue", { "net_config_7", "{\"ver" });
    start();
    EXPECT_TRUE(saved(7).contains("The bridge is lit"));
    start();
    EXPECT_EQ(news(), "The bridge is lit");
}

TEST(NoNetwork, TheBuiltInTablesServeAtOnce)
{
    QTcpServer silent; // takes calls and never answers
    ASSERT_TRUE(silent.listen(QHostAddress::LocalHost));
    Player player;
    for (const QString& server :
        { QString("http://127.0.0.1:1"), QString("http://127.0.0.1:%1").arg(silent.serverPort()) }) {
        player.kill();
        player.server = server;
        player.start();
        player.wait(2); // the shortest time-out is 10 s
        EXPECT_NE(player.command("table Currency_Chest")["answer"].toText(), "") << qPrintable(server);
    }
}
